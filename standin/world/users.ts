export interface User {
  id: number
  name: string
  phone: string
  headPortrait: string
}

export const users = (): User[] => [
  { id: 1001, name: '陈志远', phone: '13800000001', headPortrait: '/files/xcx/people/man-1.png' },
]
