export interface PdfText {
  text: string
  /** From the upper left corner, in points; `y` is where the letters stand. */
  x: number
  y: number
  size?: number
  /** Red instead of black. */
  red?: boolean
}

/** Left, top, right and bottom of a frame; a line has no height or no width. */
export type PdfFrame = [number, number, number, number]

const ink = { black: '0.12 0.14 0.13', red: '0.66 0.2 0.16' }

/** One page of text and frames. Readers bring their own Chinese letters, so the file needs none and stays small. */
export function pdf(width: number, height: number, texts: PdfText[], frames: PdfFrame[]) {
  const letters = (text: string) => Buffer.from(text, 'utf16le').swap16().toString('hex')
  const drawing = [
    `${ink.red} RG 0.7 w`,
    ...frames.map(([left, top, right, bottom]) => `${left} ${height - bottom} ${right - left} ${bottom - top} re S`),
    ...texts.map(
      ({ text, x, y, size = 9, red }) =>
        `BT ${red ? ink.red : ink.black} rg /F ${size} Tf ${x} ${height - y} Td <${letters(text)}> Tj ET`,
    ),
  ].join('\n')
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${width} ${height}] /Contents 4 0 R /Resources << /Font << /F 5 0 R >> >> >>`,
    `<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`,
    '<< /Type /Font /Subtype /Type0 /BaseFont /STSong-Light /Encoding /UniGB-UCS2-H /DescendantFonts [6 0 R] >>',
    '<< /Type /Font /Subtype /CIDFontType0 /BaseFont /STSong-Light /FontDescriptor 7 0 R /DW 1000 /W [1 95 500] ' +
      '/CIDSystemInfo << /Registry (Adobe) /Ordering (GB1) /Supplement 2 >> >>',
    '<< /Type /FontDescriptor /FontName /STSong-Light /Flags 6 /FontBBox [-25 -254 1000 880] /ItalicAngle 0 ' +
      '/Ascent 880 /Descent -120 /CapHeight 880 /StemV 93 >>',
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, index) => {
    const place = file.length
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${String(place).padStart(10, '0')} 00000 n \n`
  })
  const table = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n${places.join('')}`
  const end = `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`
  return Buffer.from(file + table + end, 'latin1')
}
