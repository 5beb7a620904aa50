import { BACK_NAME, FRONT_NAME } from './columnNames.ts'
import { readSample } from './firstRows.ts'
import { checkHasPoints, checkIsPoint, POINT } from './listPoints.ts'
import { BETWEEN_SIDES } from './writtenSeparators.ts'

/** Chatbots write the words of a list in bold. */
export const BOLD = /\B\*\*([^\s*][^*\n]*)\*\*\B/g
export const dropBold = (text: string) => text.replace(BOLD, '$1')

type Card = [front: string[], back: string[]]

/** "Q:", "Answer 2:" or "1. Question:" before a side. */
const LABEL = /^[^\p{L}\n]*(\p{L}+) ?\d*[.)]? ?[:：]\s*/u
const SHORT_FRONT = /^[fpq]$/i
const SHORT_BACK = /^(?:a|ans|r)$/i

const checkIsBackName = (name: string) => SHORT_BACK.test(name) || BACK_NAME.test(name)

function readLabel(line: string) {
  const [label = '', name = ''] = LABEL.exec(line) ?? []
  const isFront = SHORT_FRONT.test(name) || FRONT_NAME.test(name)
  if (!isFront && !checkIsBackName(name)) return undefined
  return { name: name.toLowerCase(), isFront, text: line.slice(label.length) }
}

/** "Who was it? Answer: Ann", but not "1. Answer: Ann". */
const WITHIN_LINE = /(\S.{2}(?:[?!.](?= )|[？！。])) *(?=(\p{L}+)[:：])/gu

const splitSides = (list: string) =>
  list
    .replace(WITHIN_LINE, (start, question, name) => (checkIsBackName(name) ? `${question}\n` : start))
    .split('\n')

/** "dog, Hund" or "14 de abril de 1931, República", with few words on each side, since sentences have commas, too. */
const WORD_PAIR = /^(?:\d[^,]+|[^\s,=(]+(?: [^\s,=(]+){0,2}), [^\s,.?]+(?: [^\s,.?]+){0,2}$/

/** "osmosis, movement of water through a membrane": a sentence could begin like this, but not nearly all lines of a text. */
const LONG_PAIR = /^(?:\d[^,]+|[^\s,=(]+(?: [^\s,=(]+){0,2}), [^,.?]+$/

const dropPoint = (line: string) => line.trim().replace(POINT, '')

/** A word and its meaning in one line. */
const checkIsPair = (line: string) => {
  const text = dropPoint(line)
  return BETWEEN_SIDES.test(text.replace(/, |( \d+),(?=\d+[ %])/g, '$1 ')) || WORD_PAIR.test(text)
}

/** "B. London" or "- b) London" below a question. */
const CHOICE = /^\P{L}*[a-hA-H][.)] /u

/** Where only the answers have a label, the line above each is its question, or the line above those to choose from. */
function labelQuestions(lines: readonly string[]) {
  const labelled = [...lines]
  let question: number | undefined
  for (const [index, line] of lines.entries()) {
    const label = readLabel(line)
    if (label) {
      if (!label.isFront && question !== undefined) labelled[question] = `Q: ${lines[question]}`
      question = undefined
    } else if (line.trim() && (question === undefined || !CHOICE.test(line))) question = index
  }
  return labelled
}

const ASKS = /[?？]\s*$/

/**
 * How all sides get a label, or undefined for lists without any. In a list of words, "answer: Antwort" may come twice among
 * many other pairs, and "F: force" explains a formula.
 */
function findLabelling(firstLines: readonly string[]) {
  const others = firstLines.filter(line => !readLabel(line) && !CHOICE.test(line))
  const haveFronts = firstLines.some(line => readLabel(line)?.isFront)
  const labelSides = haveFronts ? (lines: readonly string[]) => lines : labelQuestions
  const labels = labelSides(firstLines).flatMap(line => readLabel(line) ?? [])
  const [first, second] = labels
  if (!first?.isFront || labels.every(({ isFront }) => isFront)) return undefined
  const asks = ASKS.test(first.text)
  // Below "A:", the answer may be a list of its own.
  if (asks && !second?.text.trim()) return labelSides
  const pairs = others.filter(checkIsPair)
  if (pairs.length > 2 * (firstLines.length - others.length)) return undefined
  const isOneCard = asks ? !pairs.length : !others.length && labels.length === 2 && !/^[fp]$/.test(first.name)
  const names = new Set(labels.map(({ name }) => name))
  return isOneCard || names.size <= labels.length / 2 ? labelSides : undefined
}

/** "---" or "## Mitosis" above a card. */
const HEADING = /^[^\p{L}\p{N}]*$|^#/u

function readLabelled(lines: readonly string[]) {
  const cards: Card[] = []
  let side: string[] = []
  /** Of "Card 1" above the first card. An answer may end with "Apollo 11". */
  let title: string | undefined
  const readTitle = () => side.at(-1)?.replace(/\d+/, '')
  for (const line of lines) {
    const label = readLabel(line)
    if (label?.isFront) {
      while (side.length > 1 && (HEADING.test(side.at(-1) ?? '') || readTitle() === title)) side.pop()
      if (!cards.length) title = readTitle()
      cards.push([[], []])
    }
    if (label) side = cards.at(-1)?.[label.isFront ? 0 : 1] ?? []
    const text = label ? label.text : line
    if (text.trim() || side.length) side.push(text)
  }
  // Below the last card, a chatbot goes on talking. But if other answers have several paragraphs, this one may too.
  const findGap = (lines: readonly string[]) => lines.findIndex(line => !line.trim())
  const gap = findGap(side)
  if (gap > 0 && cards.slice(0, -1).every(([, back]) => findGap(back) < 0)) side.splice(gap)
  return cards
}

/** "  an answer" below its question. */
const INDENT = /^(?: {2}|\t)\s*/

/** Whether most lines that are not indented have their answer in the indented lines below. */
function checkHasIndents(lines: readonly string[]) {
  const fronts = lines.filter(line => !INDENT.test(line))
  const answered = lines.filter((line, index) => !INDENT.test(line) && INDENT.test(lines[index + 1] ?? ''))
  return answered.length > 1 && answered.length >= fronts.length / 2
}

function readIndented(lines: readonly string[]) {
  const cards: Card[] = []
  for (const line of lines) {
    if (INDENT.test(line)) cards.at(-1)?.[1].push(line.trim())
    else if (line.trim()) cards.push([[line], []])
  }
  const havePoints = cards.filter(([[front = '']]) => checkIsPoint(front)).length > 1
  // What a chatbot says above and below its list has neither a number nor an answer.
  const checkIsCard = ([[front = ''], back]: Card) => !havePoints || checkIsPoint(front) || back.length > 0
  return cards.filter(checkIsCard).map(([front, back]): Card => {
    const isList = back.filter(checkIsPoint).length > 1
    return [front, isList ? back : back.map(line => line.replace(POINT, ''))]
  })
}

const readBlocks = (list: string) =>
  list
    .trim()
    .split(/\n\s*\n/)
    .map((block): Card => {
      const [front = '', ...back] = block.split('\n')
      return [[front.replace(/^#+ /, '')], back]
    })

/** Whether the list has a blank line after every other line, as when it was copied from a page with cards. */
function checkHasBlocks(list: string) {
  const blocks = readBlocks(list)
  return blocks.filter(([, back]) => back.length === 1).length > Math.max(1, 0.8 * blocks.length)
}

const toCell = (lines: readonly string[]) => `"${lines.join('\n').trim().replaceAll('"', '""')}"`

/** How a list is written: with a label before each side, a card in each line, or the answers below their questions. */
export type Shape = 'labelled' | 'lines' | 'below'

/** The cards of a list whose sides stand in lines of their own. */
function readShape(list: string, firstLines: readonly string[]): { shape?: Shape; cards?: Card[] } {
  const labelSides = findLabelling(splitSides(firstLines.join('\n')))
  if (labelSides) return { shape: 'labelled', cards: readLabelled(labelSides(splitSides(dropBold(list)))) }
  // Lines with both sides may stand indented below headings, or have blank lines between them.
  if (2 * firstLines.filter(checkIsPair).length > firstLines.length) return { shape: 'lines' }
  if (checkHasIndents(firstLines)) return { shape: 'below', cards: readIndented(dropBold(list).split('\n')) }
  if (checkHasBlocks(readSample(list))) return { shape: 'below', cards: readBlocks(dropBold(list)) }
  const longPairs = firstLines.filter(line => LONG_PAIR.test(dropPoint(line)))
  return longPairs.length > 0.75 * firstLines.length ? { shape: 'lines' } : {}
}

/** Chatbots and pages with cards write the answer below its question. Its rows then have both sides. */
export function joinSides(list: string, firstLines: readonly string[]) {
  const { shape, cards } = readShape(list, firstLines)
  if (!cards) return { shape }
  const havePoints = checkHasPoints(cards.map(([[front]]) => `${front}\t-`))
  const rows = cards.map(([[first = '', ...others], back]) => {
    const front = [havePoints ? first.replace(POINT, '') : first, ...others]
    return `${toCell(front)}\t${toCell(back)}`
  })
  return { shape, table: rows.join('\n') }
}
