/** By their code, less one. */
export const businesses = ['高尔夫学院', '训练场', '模拟球馆', '专卖店']

const mobile = /^1(3\d|4[57]|5[0-35-9]|66|7[035-8]|8\d|9[89])\d{8}$/

/** What is wrong with a field, in words. It keeps nobody from sending the form: the backend decides. */
export const checks = {
  name: (text: string) => (text ? '' : '请填写店铺名称'),
  phone: (text: string) => (!text ? '请输入手机号码' : mobile.test(text) ? '' : '手机号码不正确'),
  code: (text: string) => (text.length === 6 ? '' : '请填写6位数验证码'),
}

/** The front and the surroundings: two places, empty ones included. */
export const photosOf = (imgs: string | null | undefined): [front: string, around: string] => {
  const [front = '', around = ''] = String(imgs ?? '').split(',')
  return [front, around]
}
