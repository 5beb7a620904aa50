import type { PictureWord } from './parseWords.ts'
import { readPicture } from './readPicture.ts'

type Box = { x: number; y: number; width: number; height: number }

/** On a larger picture the first look finds nearly all, and a second one would keep the user waiting. */
const LARGEST_FOR_SECOND_LOOK = 3_000_000

/** The labels of a drawing, each as one box around all of its words: fractions of the picture's width and height. */
export async function findLabels(file: Uint8Array): Promise<Box[]> {
  const { width, height, lines } = await readPicture(file, 'scattered')
  const labels = joinWords(lines)
  if (width * height <= LARGEST_FOR_SECOND_LOOK) {
    const more = joinWords((await readPicture(file, 'withinShapes')).lines)
    labels.push(...more.filter(box => !labels.some(label => checkTouches(label, box))))
  }
  return labels.map(box => ({
    x: box.x / width,
    y: box.y / height,
    width: box.width / width,
    height: box.height / height,
  }))
}

const joinWords = (lines: readonly PictureWord[][]) => joinRows(dropStrokes(lines).flatMap(splitAtGaps))

const checkTouches = (a: Box, b: Box) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height

/** By the number of letters: strokes are taken for short words, while a long one is text even when it is misread. */
const LOWEST_CONFIDENCE = [100, 75, 50, 30]
const LARGEST_TO_USUAL = 4

/** Parts of the drawing that were taken for letters: of no known form, or far larger than the text. */
function dropStrokes(lines: readonly PictureWord[][]) {
  const isText = ({ text, confidence }: PictureWord) => {
    const letters = text.match(/[\p{L}\p{N}]/gu)?.length ?? 0
    return confidence > (LOWEST_CONFIDENCE[letters] ?? 0)
  }
  const words = lines.map(line => line.filter(isText))
  const heights = words
    .flat()
    .map(({ height }) => height)
    .sort((a, b) => a - b)
  const usual = heights[Math.floor(heights.length / 2)] ?? 0
  return words.map(line => line.filter(({ height }) => height <= usual * LARGEST_TO_USUAL))
}

/** A line runs across the whole drawing, from the labels on the left to those on the right. */
function splitAtGaps(line: readonly PictureWord[]): Box[] {
  const labels: Box[] = []
  for (const word of line) {
    const label = labels.at(-1)
    const gap = label ? word.x - (label.x + label.width) : 0
    if (label && gap < LARGEST_GAP * Math.max(label.height, word.height)) {
      labels[labels.length - 1] = unite(label, word)
    } else labels.push(word)
  }
  return labels
}

/** In heights of the letters. A blank has a third of it. */
const LARGEST_GAP = 1.2

/** A long label goes on in the row below, set flush with it or centred. */
function joinRows(rows: readonly Box[]): Box[] {
  const labels: { box: Box; lastRow: Box }[] = []
  for (const row of rows.toSorted((a, b) => a.y - b.y)) {
    const label = labels.find(({ lastRow }) => checkGoesOn(lastRow, row))
    if (label) Object.assign(label, { box: unite(label.box, row), lastRow: row })
    else labels.push({ box: row, lastRow: row })
  }
  return labels.map(({ box }) => box)
}

/** In heights of the letters. Labels of their own stand further apart. */
const LARGEST_ROW_DISTANCE = 1.6
const LARGEST_SHIFT = 0.6

function checkGoesOn(above: Box, below: Box) {
  const height = Math.max(above.height, below.height)
  const distance = below.y + below.height / 2 - (above.y + above.height / 2)
  const left = below.x - above.x
  const right = left + below.width - above.width
  const shift = Math.min(Math.abs(left), Math.abs(right), Math.abs(left + right) / 2)
  return distance > height / 2 && distance < LARGEST_ROW_DISTANCE * height && shift < LARGEST_SHIFT * height
}

function unite(a: Box, b: Box): Box {
  const x = Math.min(a.x, b.x)
  const y = Math.min(a.y, b.y)
  return {
    x,
    y,
    width: Math.max(a.x + a.width, b.x + b.width) - x,
    height: Math.max(a.y + a.height, b.y + b.height) - y,
  }
}
