interface Row {
  line: string
  cells: string[]
}

/** Tables are drawn with bars by notebooks and language models, and pasted with tabs from pages and sheets. */
function readRow(line: string): Row | undefined {
  if (!line.startsWith('|')) return line.includes('\t') ? { line, cells: line.split('\t') } : undefined
  const cells = line
    .trim()
    .replace(/^\||\|$/g, '')
    .split('|')
    .map(cell => cell.trim())
  return { line: cells.join('\t'), cells }
}

const FEWEST_ROWS = 3

/** The heads of the columns stand above a line of dashes, or above a column that has nothing but numbers. */
function splitHead([first, second, ...others]: readonly Row[]): Table | undefined {
  if (!first || !second) return undefined
  if (second.cells.every(cell => /^:?-+:?$/.test(cell))) return { head: first, rows: others }
  const rows = [second, ...others]
  const hasNumbers = first.cells.some(
    (name, column) => /^\D+$/.test(name) && rows.every(({ cells }) => /\d/.test(cells[column] ?? '')),
  )
  return hasNumbers && rows.length >= FEWEST_ROWS ? { head: first, rows } : undefined
}

interface Table {
  head?: Row
  rows: readonly Row[]
}

const dropFirst = ({ cells: [, ...cells] }: Row): Row => ({ line: cells.join('\t'), cells })

/** Lists of words are often numbered: "1 | der Hund | the dog". Years have more digits. */
function dropNumbers({ head, rows }: Table): Table {
  const [first = 0, ...others] = rows.map(({ cells }) => Number(/^(\d{1,3})[.)]?$/.exec(cells[0] ?? '')?.[1]))
  const isNumbered = others.length > 0 && others.every((number, index) => number === first + index + 1)
  return isNumbered && (rows[0]?.cells.length ?? 0) > 2
    ? { rows: rows.map(dropFirst), ...(head && { head: dropFirst(head) }) }
    : { head, rows }
}

/** A head is no card. Where a term has several cells beside it, these say what they are: "Moons: 2". */
function writeTable(table: readonly Row[]) {
  const { head, rows } = dropNumbers(splitHead(table) ?? { rows: table })
  if (!head || head.cells.length < 3) return rows.map(({ line }) => line)
  return rows.map(({ cells }) =>
    cells
      .map((cell, column) => (column && cell && head.cells[column] ? `${head.cells[column]}: ${cell}` : cell))
      .join('\t'),
  )
}

/** Writes each table of a text as lines of cells with tabs between them. */
export function readTables(text: string) {
  const lines: string[] = []
  let table: Row[] = []
  const close = () => {
    lines.push(...writeTable(table))
    table = []
  }
  for (const line of text.split('\n')) {
    const row = readRow(line)
    if (!row || (table[0] && table[0].cells.length !== row.cells.length)) close()
    if (row) table.push(row)
    else lines.push(line)
  }
  close()
  return lines.join('\n')
}
