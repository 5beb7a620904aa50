import type { ImportedNote } from '@core/Store/Notes/NotesAPI'
import { readRecords } from './readRecords'
import { type CardsSeparator, type FrontBackSeparator, getCardsText, getFrontBackText } from './separators'

/** Milliseconds of work after which the screen gets a turn. */
const SHARE = 12

/** One note a record: its first field is the front, all others are the back. Blank ones are passed over. */
function* readNotes(records: Iterable<string[]>, field: string): Generator<ImportedNote | undefined> {
  for (const [front = '', ...others] of records) {
    const note = { front_side: front.trim(), back_side: others.join(field).trim() }
    yield note.front_side || note.back_side ? note : undefined
  }
}

/** The notes of a text that was typed or pasted. */
export function parseCsvNotes(text: string, frontBack: FrontBackSeparator, cards: CardsSeparator) {
  const separators = { field: getFrontBackText(frontBack), record: getCardsText(cards) }
  if (!separators.field || !separators.record) return []
  return [...readNotes(readRecords(text, separators), separators.field)].filter(note => note !== undefined)
}

/**
 * The separator that stands in most of the first lines. Words hold commas and semicolons as well, but seldom the same
 * number in each line, and with a blank behind them.
 */
function guessFieldSeparator(text: string, separators = ['\t', ',', ';']) {
  const rate = (field: string) => {
    const lines: string[][] = []
    for (const fields of readRecords(text.slice(0, 20_000), { field, record: '\n' })) {
      lines.push(fields)
      if (lines.length === 20) break
    }
    const parted = lines.filter(({ length }) => length > 1)
    const isEven = new Set(parted.map(({ length }) => length)).size === 1
    const isTight = parted.some(([, ...others]) => others.some(other => !other.startsWith(' ')))
    return parted.length + (isEven ? 0.5 : 0) + (isTight ? 0.25 : 0)
  }
  const candidates = separators.map(field => ({ field, rating: rate(field) }))
  return candidates.reduce((best, other) => (other.rating > best.rating ? other : best)).field
}

/** What parts the sides in a pasted list. Rows copied from a spreadsheet have tabs between their cells. */
export const guessFrontBackType = (text: string) =>
  text.includes('\t') && guessFieldSeparator(text, ['\t', ',']) === '\t' ? 'tab' : 'comma'

/** Programs tell each other there how to read a table: "sep=;" or "#separator:tab". */
const HEADER = /^(?:(?:sep=.|#(?:separator|html|columns|tags|notetype|deck|guid)(?: column)?:.*)\r?\n)+/i
const SEPARATOR = /^(?:sep=|#separator:)(.+?)\r?$/im
const SEPARATOR_NAMES: Partial<Record<string, string>> = {
  tab: '\t',
  comma: ',',
  semicolon: ';',
  colon: ':',
  pipe: '|',
  space: ' ',
}

function readFieldSeparator(header: string) {
  const separator = SEPARATOR.exec(header)?.[1] ?? ''
  return SEPARATOR_NAMES[separator.trim().toLowerCase()] ?? (separator.length === 1 ? separator : undefined)
}

/** Spreadsheets give each line as many cells as the longest has. */
function* readTable(text: string, field: string) {
  for (const cells of readRecords(text, { field, record: '\n' })) {
    yield cells.slice(0, cells.findLastIndex(cell => cell.trim()) + 1)
  }
}

/** The notes of a table of any length. The screen goes on answering meanwhile. */
export async function parseTable(text: string): Promise<ImportedNote[]> {
  // No text has this character. Somebody chose the spreadsheet itself, whose bytes would become cards.
  if (text.includes('\0')) return []
  // Some programs on Macs end lines in the old way.
  const lines = text.replace(/\r(?!\n)/g, '\n')
  const [header = ''] = HEADER.exec(lines) ?? []
  const table = lines.slice(header.length)
  const field = readFieldSeparator(header) ?? guessFieldSeparator(table)
  const notes: ImportedNote[] = []
  let end = Date.now() + SHARE
  for (const note of readNotes(readTable(table, field), field)) {
    if (note) notes.push(note)
    if (Date.now() < end) continue
    await new Promise(resolve => setTimeout(resolve))
    end = Date.now() + SHARE
  }
  return notes
}
