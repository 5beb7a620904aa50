import { setTimeout } from 'node:timers/promises'
import { fillDeck } from './lib/fillDeck.mjs'
import { median } from './lib/median.mjs'
import { recordTasks } from './lib/recordTasks.mjs'
import { timeKeys } from './lib/timeKeys.mjs'

const LENGTH = 50_000
const SHORT_LENGTH = 100
const PARAGRAPH = `<p>${'Some of what a note tells stands in <b>bold</b>. '.repeat(10)}</p>`
const TYPED = 'a few words in the middle'

async function edit(bench, length) {
  const text = PARAGRAPH.repeat(Math.ceil(length / PARAGRAPH.length))
  const page = await bench.openApp((db, userId) =>
    fillDeck(db, userId, 1, () => ({ front_side: text, back_side: 'back' })),
  )
  await page.getByTestId('home_cell').click()
  await page
    .getByTestId(/^deck_note_cell_/)
    .first()
    .click({ button: 'right' })
  await page.getByTestId('deck_note_cell_edit').click()
  const field = page.locator('iframe').first().contentFrame().getByRole('textbox')
  await field.locator('p').first().click()
  await setTimeout(1000)
  const { result: delays, longestTask } = await recordTasks(bench, page, `type-${length}`, () =>
    timeKeys(page, field, TYPED),
  )
  await page.close()
  return { time: median(delays), slowest: Math.max(...delays), longestTask }
}

/** Typing into a note that is as long as a chapter. */
export async function measureLongNote(bench) {
  const [long, short] = [await edit(bench, LENGTH), await edit(bench, SHORT_LENGTH)]
  const of = `${SHORT_LENGTH} characters`
  return [
    {
      name: `A letter in a note of ${LENGTH} characters until it is drawn`,
      value: long.time,
      unit: 'ms',
      aim: 50,
      base: short.time,
      of,
    },
    // People notice a single wait from this length on. Shorter ones may be pauses of the machine.
    { name: '  the slowest', value: long.slowest, unit: 'ms', aim: 100, base: short.slowest, of },
    { name: '  longest task', value: long.longestTask, unit: 'ms', aim: 50, base: short.longestTask, of },
  ]
}
