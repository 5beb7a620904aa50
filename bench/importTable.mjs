import { setTimeout } from 'node:timers/promises'
import { loadSource } from './lib/loadSource.mjs'

const ROWS = 50_000

/** How long a large table takes to be read, and the longest time in which the screen could not answer. */
export async function measureImportTable() {
  const { parseTable } = await loadSource('@core/Store/Import/Tables/parseCsvNotes')
  const table = Array.from(
    { length: ROWS },
    (_, row) => `"Question ${row}, with ""quotes""",Answer ${row}`,
  ).join('\r\n')
  let longest = 0
  let isRunning = true
  const watch = async () => {
    for (let last = performance.now(); isRunning; last = performance.now()) {
      await setTimeout(0)
      longest = Math.max(longest, performance.now() - last)
    }
  }
  const watching = watch()
  const start = performance.now()
  const notes = await parseTable(table)
  const total = performance.now() - start
  isRunning = false
  await watching
  if (notes.length !== ROWS) throw new Error(`Only ${notes.length} rows were read`)
  return [
    { name: `A table of ${ROWS} rows`, value: total, unit: 'ms', aim: 2000 },
    // Includes pauses of the machine.
    { name: '  the longest time without an answer', value: longest, unit: 'ms', aim: 100 },
  ]
}
