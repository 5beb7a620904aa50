import type { ImportedNote } from '@core/Store/Notes/NotesAPI'
import { readRecords } from './readRecords'
import { type CardsSeparator, type FrontBackSeparator, getCardsText, getFrontBackText } from './separators'

/** Milliseconds of work before the screen can update. */
const SHARE = 12

/** Each record is a note: the first field is the front, the others are the back. Empty ones are skipped. */
function* readNotes(records: Iterable<string[]>, field: string): Generator<ImportedNote | undefined> {
  for (const [front = '', ...others] of records) {
    const note = { front_side: front.trim(), back_side: others.join(field).trim() }
    yield note.front_side || note.back_side ? note : undefined
  }
}

/** The notes in a typed or pasted text. */
export function parseCsvNotes(text: string, frontBack: FrontBackSeparator, cards: CardsSeparator) {
  const separators = { field: getFrontBackText(frontBack), record: getCardsText(cards) }
  if (!separators.field || !separators.record) return []
  return [...readNotes(readRecords(text, separators), separators.field)].filter(note => note !== undefined)
}

/**
 * The separator of most of the first lines. Commas and semicolons also occur in sentences, but seldom equally often in
 * each line, and usually before a space.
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

/** What people write between a word and its meaning. */
const WRITTEN_SEPARATORS = [': ', ' : ', ' = ', ' - ', ' – ', '：', ';', '|']

/** The separator between front and back in a pasted list. Rows copied from a spreadsheet have tabs. */
export function guessFrontBack(text: string): FrontBackSeparator {
  const value = guessFieldSeparator(text, [
    ...(text.includes('\t') ? ['\t'] : []),
    ',',
    ...WRITTEN_SEPARATORS,
  ])
  if (value === '\t') return { type: 'tab' }
  return value === ',' ? { type: 'comma' } : { type: 'custom', value }
}

/** Header lines that describe the table to other programs, such as "sep=;" or "#separator:tab". */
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

/** Spreadsheets give all lines as many cells as the longest one. */
function* readTable(text: string, field: string) {
  for (const cells of readRecords(text, { field, record: '\n' })) {
    yield cells.slice(0, cells.findLastIndex(cell => cell.trim()) + 1)
  }
}

/** The notes of a table of any length. Pauses regularly, so that the screen stays responsive. */
export async function parseTable(text: string): Promise<ImportedNote[]> {
  // Only binary files contain this character, such as a spreadsheet that was not exported as text.
  if (text.includes('\0')) return []
  // Some Mac programs end lines with a carriage return.
  const lines = text.replace(/\r(?!\n)/g, '\n')
  const [header = ''] = HEADER.exec(lines) ?? []
  const table = lines.slice(header.length)
  const field = readFieldSeparator(header) ?? guessFieldSeparator(table)
  const notes: ImportedNote[] = []
  let end = Date.now() + SHARE
  for (const note of readNotes(readTable(table, field), field)) {
    if (note) notes.push(note)
    if (Date.now() < end) continue
    await new Promise<void>(resolve => setTimeout(resolve, 0))
    end = Date.now() + SHARE
  }
  return notes
}
