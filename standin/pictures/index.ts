import { photo } from './photo'

export const picture = (path: string) => photo(path)
