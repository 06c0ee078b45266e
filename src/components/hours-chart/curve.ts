interface Line {
  colour: string
  values: (number | string | null | undefined)[]
}

interface Size {
  width: number
  height: number
  /** How far the highest value of all lines stands above the lowest. */
  span: number
}

/** Lines of temperatures as a picture, and where their points are. Equal values make a level line. */
export function curve(lines: Line[], { width, height, span }: Size) {
  const numbers = lines.map(({ values }) => values.map(value => Number(value) || 0))
  const least = Math.min(...numbers.flat())
  const range = Math.max(...numbers.flat()) - least || 1
  const points = numbers.map(values =>
    values.map((value, index) => ({
      x: (width / values.length) * (index + 0.5),
      y: 0.7 * height - ((value - least) * span) / range,
    })),
  )
  const drawn = lines.map(({ colour }, line) => {
    const path = points[line].map(({ x, y }) => `${x},${y}`).join(' ')
    const dots = points[line].map(({ x, y }) => `<circle cx="${x}" cy="${y}" r="3" fill="${colour}"/>`)
    return `<polyline points="${path}" fill="none" stroke="${colour}" stroke-width="2"/>${dots.join('')}`
  })
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${drawn.join('')}</svg>`
  return { points, picture: `data:image/svg+xml,${encodeURIComponent(svg)}` }
}
