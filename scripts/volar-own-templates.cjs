// Leaves the templates of installed packages out of the type check: they are not ours to mend.
const { parse } = require('@vue/language-core')

module.exports = () => ({
  version: 2.2,
  order: -1,
  parseSFC2(file, language, text) {
    if (language !== 'vue' || !file.includes('/node_modules/')) return undefined
    const sfc = parse(text)
    sfc.descriptor.template = null
    return sfc
  },
})
