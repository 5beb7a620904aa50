/** A word with its box, in pixels of the picture as it is shown. */
export type PictureWord = {
  text: string
  /** From 0 to 100. Below 50 it is often a stroke of a drawing. */
  confidence: number
  x: number
  y: number
  width: number
  height: number
}

export type PictureText = {
  width: number
  height: number
  /** In reading order, each with its words from left to right. */
  lines: PictureWord[][]
}

const PAGE = '1'
const LINE = '4'
const WORD = '5'

/** The text recognition answers with a table: a row for the page, for each line and for each of its words. */
export function parseWords(table: string): PictureText {
  const picture: PictureText = { width: 0, height: 0, lines: [] }
  for (const row of table.split('\n')) {
    const [level, , , , , , left, top, width, height, confidence, text = ''] = row.split('\t')
    if (level === PAGE) Object.assign(picture, { width: Number(width), height: Number(height) })
    if (level === LINE) picture.lines.push([])
    if (level === WORD && text.trim()) {
      picture.lines.at(-1)?.push({
        text,
        confidence: Number(confidence),
        x: Number(left),
        y: Number(top),
        width: Number(width),
        height: Number(height),
      })
    }
  }
  return { ...picture, lines: picture.lines.filter(line => line.length > 0) }
}
