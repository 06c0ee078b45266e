/** The texts of a column, one after another, each under a line "=id". */
export const textsById = (texts: string) =>
  new Map(
    texts
      .split(/^=/m)
      .slice(1)
      .map(text => {
        const end = text.indexOf('\n')
        return [Number(text.slice(0, end)), text.slice(end + 1).trim()]
      }),
  )

const picture = (name: string) =>
  `<img src="/files/photos/${name}.png" ${name.startsWith('person') ? 'width="300" height="300"' : 'width="690" height="460"'}/>`

const cells = (line: string, cell: string) =>
  `<tr>${line
    .split('|')
    .map(text => `<${cell}>${text.trim()}</${cell}>`)
    .join('')}</tr>`

/**
 * An article as its editors' program writes it. A line is a paragraph; "图 name|words" is a picture with the line under
 * it, "# words" a heading, and lines with "|" are the rows of a table.
 */
export const articleHtml = (text: string) =>
  text
    .replace(/(^[^图\n][^\n]*\|[^\n]*\n?)+/gm, rows => {
      const [head, ...others] = rows.trim().split('\n')
      const body = others.map(row => cells(row, 'td')).join('')
      return `<table width="900" border="1" cellpadding="8">${cells(head, 'th')}${body}</table>\n`
    })
    .split('\n')
    .filter(Boolean)
    .map(line => {
      if (line.startsWith('<table')) return line
      if (line.startsWith('# ')) return `<p><strong>${line.slice(2)}</strong></p>`
      if (!line.startsWith('图 ')) return `<p>${line.replace('  ', '&nbsp;&nbsp;')}</p>`
      const [name, words] = line.slice(2).split('|')
      return `<p>${picture(name)}</p>${words ? `<p>${words}</p>` : ''}`
    })
    .join('')
