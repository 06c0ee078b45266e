type Hook = () => void

const hooks = new WeakMap<object, { show: Hook[]; hide: Hook[] }>()

function hooksOf(page: object) {
  const own = hooks.get(page) ?? { show: [], hide: [] }
  hooks.set(page, own)
  return own
}

/** Stands in for the platform's hooks in unit tests, which show and hide a page themselves. */
export const onShow = (hook: Hook, page: object) => void hooksOf(page).show.push(hook)
export const onHide = (hook: Hook, page: object) => void hooksOf(page).hide.push(hook)
export const turn = (page: object, to: 'show' | 'hide') => hooksOf(page)[to].forEach(hook => hook())
export const hookCount = (page: object) => hooksOf(page).show.length
