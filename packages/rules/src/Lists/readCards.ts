import {
  checkHasMarkup,
  checkHasNames,
  dropSounds,
  LAYOUT_CELL,
  listLayoutColumns,
  listSoundColumns,
  readFirstRows,
  splitColumns,
} from './firstRows.ts'
import { guessSeparator } from './guessSeparator.ts'
import { openTable } from './openTable.ts'
import { readRecords, type Separators } from './readRecords.ts'
import type { TableHeader } from './readTableHeader.ts'

/** A line without a second side has an empty back. */
export interface ListedCard {
  front: string
  back: string
}

type ToText = (html: string) => string

/** The texts in each row of a table, without sounds and columns that only the exporting program needs. */
function* readRows(header: TableHeader, table: string, separators: Separators, toText: ToText) {
  const rows = readRecords(table, separators)
  const firstRows = readFirstRows(table, separators)
  const layoutColumns = listLayoutColumns(firstRows)
  if (checkHasNames(firstRows.map(cells => cells.filter((_, index) => !layoutColumns.includes(index))))) {
    rows.next()
    firstRows.shift()
  }
  const isHtml = header.isHtml ?? checkHasMarkup(firstRows)
  const unseen = new Set([...header.sortingColumns, ...listSoundColumns(firstRows)])
  const checkIsSeen = (cell: string, index: number) =>
    // A later row may have a text in a column that seemed empty.
    !unseen.has(index) && !(layoutColumns.includes(index) && LAYOUT_CELL.test(cell))
  for (const cells of rows) {
    const texts = cells.filter(checkIsSeen).map(dropSounds)
    yield isHtml ? texts.map(toText) : texts
  }
}

/** The first cell is the front, the others are the back. Undefined for an empty row. */
function toCard([front = '', ...others]: string[], field: string): ListedCard | undefined {
  // Commas also occur within sentences, so they are put back. Between tabs, each cell is a text of its own.
  const back = field === '\t' ? others.filter(cell => cell.trim()).join('\n') : others.join(field)
  const card = { front: front.trim(), back: back.trim() }
  return card.front || card.back ? card : undefined
}

/** The cards of a list with separators that the user has chosen. */
export function readSeparated(text: string, separators: Separators, toText: ToText) {
  const { header, table } = openTable(text, separators)
  const list = separators.field === '\t' ? table : splitColumns(table)
  return [...readRows(header, list, separators, toText)].flatMap(
    cells => toCard(cells, separators.field) ?? [],
  )
}

/** Behind a front without signs of its own, such as a year in brackets. */
const OTHER_DASH = /^([^(":=]+?) (?:--?|[–—]) (?=[^"]*$)/

/** Word processors turn some of a list's hyphens into dashes. What a chatbot says below the list stays whole. */
function alignDashes(table: string, field: string) {
  if (!OTHER_DASH.test(`a${field}`)) return table
  const alignLine = (line: string) => (line.includes(field) ? line : line.replace(OTHER_DASH, `$1${field}`))
  return table
    .split(/(\n\n+)/)
    .map(block => (block.includes(field) ? block.replace(/.+/g, alignLine) : block))
    .join('')
}

function* readTable(header: TableHeader, table: string, toText: ToText) {
  const field = header.separator ?? guessSeparator(table)
  for (const row of readRows(header, alignDashes(table, field), { field, record: '\n' }, toText)) {
    // Spreadsheets write an empty cell where a row has no text for a column.
    const cells = row.filter((cell, column) => column === 0 || cell.trim())
    // In countries that write "3,14", spreadsheets put semicolons between columns, with no space behind.
    const areColumns = field === ';' && cells.every(cell => !cell.startsWith(' '))
    const card = toCard(cells, areColumns ? '\t' : field)
    if (card) yield card
  }
}

/** The cards of any list, one by one, since a long one takes seconds. What has no shape of a list is read line by line. */
export function readCards(text: string, toText: ToText = html => html) {
  const { header, table, shape } = openTable(text)
  return { shape, cards: readTable(header, table, toText) }
}
