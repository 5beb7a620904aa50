import { execFile } from 'node:child_process'
import { randomBytes } from 'node:crypto'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { promisify } from 'node:util'
import { BASIC, createTestCollection } from '../packages/service/src/Testing/createTestCollection.ts'
import { median } from './lib/median.mjs'
import { startService } from './lib/startService.mjs'
import { timeRequests } from './lib/timeRequests.mjs'

const NOTES = 10_000
const PICTURES = 500
const PICTURE_BYTES = 100_000
const PNG_HEAD = Buffer.from('89504e470d0a1a0a0000000d4948445200000280000001e00802000000', 'hex')
const PAUSE = 100
const QUIET = 3000

function createPackage(folder) {
  const names = Array.from({ length: PICTURES }, (_, index) => `picture ${index}.png`)
  const media = names.map(name => [name, Buffer.concat([PNG_HEAD, randomBytes(PICTURE_BYTES)])])
  const notes = Array.from({ length: NOTES }, (_, index) => ({
    fields: [
      `<b>Question ${index}</b> of a deck that somebody has studied for years`,
      `Answer ${index}, in a sentence or two.${index < PICTURES ? `<img src="${names[index]}">` : ''}`,
    ],
    cards: [
      { deck: `Medicine::Part ${index % 20}`, type: 2, due: index % 900, ivl: 30, factor: 2500, reps: 5 },
    ],
  }))
  const collection = { types: [BASIC], notes, media: Object.fromEntries(media) }
  return createTestCollection(collection, join(folder, 'collection'), true)
}

/** How long a large deck package takes, and how long other users wait meanwhile. */
export async function measureImportPackage() {
  const folder = mkdtempSync(join(tmpdir(), 'tavo-bench-'))
  const file = await createPackage(folder)
  const { child, address, signUp } = await startService(folder)
  try {
    const [{ send }, other] = [await signUp(), await signUp()]
    const others = { Authorization: `Bearer ${other.token}` }
    // The library fills itself at the first start.
    await setTimeout(QUIET)
    const quiet = timeRequests(`${address}/decks`, others)
    await setTimeout(QUIET)
    const before = await quiet.stop()

    let memory = 0
    let isRunning = true
    const weigh = async () => {
      while (isRunning) {
        const { stdout } = await promisify(execFile)('ps', ['-o', 'rss=', '-p', String(child.pid)])
        memory = Math.max(memory, Number(stdout) / 1024)
        await setTimeout(PAUSE)
      }
    }
    const weighing = weigh()
    const busy = timeRequests(`${address}/decks`, others)
    const start = performance.now()
    const upload = await send('POST', 'deck_imports/upload_url', { original_filename: 'Medicine.apkg' })
    const form = new FormData()
    form.append('file', new Blob([file]), 'Medicine.apkg')
    await fetch(upload.url, { method: 'POST', body: form })
    const { decks } = await send('POST', 'deck_imports', { deck_import_token: upload.deck_import_token })
    const accepted = performance.now() - start
    while ((await send('GET', `decks/${decks[0].id}`)).decks[0].state === 'processing')
      await setTimeout(PAUSE)
    const done = performance.now() - start
    const waits = await busy.stop()
    isRunning = false
    await weighing
    const { totalCardsCount } = (await send('GET', `decks/${decks[0].id}`)).decks[0]
    if (totalCardsCount !== NOTES) throw new Error(`Only ${totalCardsCount} cards have arrived`)

    const row = { unit: 'ms', aim: 50, of: 'a quiet service' }
    return [
      { name: `A package of ${NOTES} notes and ${PICTURES} pictures`, value: done, unit: 'ms', aim: 10_000 },
      { name: '  until its decks stand in the list', value: accepted, unit: 'ms', aim: 5000 },
      { name: '  a request of others meanwhile', value: median(waits), base: median(before), ...row },
      // Includes pauses of the machine.
      {
        name: '  the longest of them',
        value: Math.max(...waits),
        base: Math.max(...before),
        ...row,
        aim: 100,
      },
      { name: '  memory of the service', value: memory, unit: 'MB', aim: 500 },
    ]
  } finally {
    child.kill()
    rmSync(folder, { recursive: true, force: true })
  }
}
