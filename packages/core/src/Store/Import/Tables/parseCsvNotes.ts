import type { ImportedNote } from '@core/Store/Notes/NotesAPI'
import { readRecords } from './readRecords'
import { type CardsSeparator, type FrontBackSeparator, getCardsText, getFrontBackText } from './separators'

/** Milliseconds of work after which the screen gets a turn. */
const SHARE = 12

/** One note a record: its first field is the front, all others are the back. Blank ones are passed over. */
function* readNotes(text: string, field: string, record: string): Generator<ImportedNote | undefined> {
  if (!field || !record) return
  for (const [front = '', ...others] of readRecords(text, { field, record })) {
    const note = { front_side: front.trim(), back_side: others.join(field).trim() }
    yield note.front_side || note.back_side ? note : undefined
  }
}

/** The notes of a text that was typed or pasted. */
export const parseCsvNotes = (text: string, frontBack: FrontBackSeparator, cards: CardsSeparator) =>
  [...readNotes(text, getFrontBackText(frontBack), getCardsText(cards))].filter(note => note !== undefined)

/**
 * The separator that stands in most of the first lines. Words hold commas and semicolons as well, but seldom the same
 * number in each line.
 */
function guessFieldSeparator(text: string, separators = ['\t', ',', ';']) {
  const rate = (field: string) => {
    const lengths: number[] = []
    for (const fields of readRecords(text.slice(0, 20_000), { field, record: '\n' })) {
      lengths.push(fields.length)
      if (lengths.length === 20) break
    }
    const parted = lengths.filter(length => length > 1)
    return parted.length + (new Set(parted).size === 1 ? 0.5 : 0)
  }
  const candidates = separators.map(field => ({ field, rating: rate(field) }))
  return candidates.reduce((best, other) => (other.rating > best.rating ? other : best)).field
}

/** What parts the sides in a pasted list. Rows copied from a spreadsheet have tabs between their cells. */
export const guessFrontBackType = (text: string) =>
  text.includes('\t') && guessFieldSeparator(text, ['\t', ',']) === '\t' ? 'tab' : 'comma'

/** Programs tell each other there how to read a table: "sep=;" or "#separator:tab". */
const HEADER = /^(?:(?:sep=.|#(?:separator|html|columns|tags|notetype|deck|guid)(?: column)?:.*)\r?\n)+/i

/** The notes of a table of any length. The screen goes on answering meanwhile. */
export async function parseTable(text: string): Promise<ImportedNote[]> {
  // No text has this character. Somebody chose the spreadsheet itself, whose bytes would become cards.
  if (text.includes('\0')) return []
  // Some programs on Macs end lines in the old way.
  const lines = text.replace(/\r(?!\n)/g, '\n').replace(HEADER, '')
  const notes: ImportedNote[] = []
  let end = Date.now() + SHARE
  for (const note of readNotes(lines, guessFieldSeparator(lines), '\n')) {
    if (note) notes.push(note)
    if (Date.now() < end) continue
    await new Promise(resolve => setTimeout(resolve))
    end = Date.now() + SHARE
  }
  return notes
}
