import { openPage } from '@/flow/openPage'

export const goHomeSearch = () => openPage('/pages/course/search/search', { type: 5, focus: true })
