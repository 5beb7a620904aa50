import { setTimeout } from 'node:timers/promises'
import { fillDeck } from './lib/fillDeck.mjs'
import { median } from './lib/median.mjs'
import { recordTasks } from './lib/recordTasks.mjs'
import { timeKeys } from './lib/timeKeys.mjs'

const NOTES = 3000
/** Points that the list moves in a frame: reading, skimming, and a flick. */
const SPEEDS = [20, 60, 150]
const SMOOTH_FRAME = 1000 / 60
const SEARCHED = 'biblioteca 12'

const scrollTo = (list, top) =>
  list.evaluate((element, scrollTop) => {
    element.scrollTop = scrollTop
    return element.scrollHeight
  }, top)

/** Scrolls to the end, page after page. */
async function loadAllNotes(list) {
  let height = 0
  for (let waited = 0; waited < 10; ) {
    const next = await scrollTo(list, 1e9)
    waited = next === height ? waited + 1 : 0
    height = next
    await setTimeout(60)
  }
  if (height < NOTES * 60) throw new Error('Not all notes were loaded')
  await scrollTo(list, 0)
  await setTimeout(500)
}

/**
 * The lengths of the frames while the list moves by some points a frame, as under a quick finger, and the number of
 * frames without a row in the middle of the window.
 */
const scroll = (list, step) =>
  list.evaluate(
    (element, distance) =>
      new Promise(resolve => {
        const checkIsRow = y =>
          document.elementFromPoint(innerWidth / 2, y)?.closest('[data-testid^="deck_note_cell_"]')
        let blank = 0
        const frames = []
        let previous = performance.now()
        const move = now => {
          frames.push(now - previous)
          previous = now
          const isAtEnd = element.scrollTop + element.clientHeight >= element.scrollHeight - 1
          if (frames.length > 600 || isAtEnd) return resolve({ frames: frames.slice(1), blank })
          // Rows leave gaps of a few points between them.
          if (element.scrollTop > 600 && ![400, 420].some(checkIsRow)) blank++
          element.scrollTop += distance
          requestAnimationFrame(move)
        }
        requestAnimationFrame(move)
      }),
    step,
  )

const countDropped = frames =>
  frames.reduce((sum, time) => sum + Math.max(0, Math.round(time / SMOOTH_FRAME) - 1), 0)

/** Scrolling through a deck with many notes, and typing into its search field. */
export async function measureNotesList(bench) {
  const page = await bench.openApp((db, userId) => fillDeck(db, userId, NOTES))
  await page.getByTestId('home_cell').click()
  const row = page.getByTestId(/^deck_note_cell_/).first()
  await row.waitFor()
  const list = await row.evaluateHandle(element => {
    let parent = element.parentElement
    while (parent && !/auto|scroll/.test(getComputedStyle(parent).overflowY)) parent = parent.parentElement
    return parent
  })
  await loadAllNotes(list)

  const rows = []
  for (const speed of SPEEDS) {
    const { result, longestTask } = await recordTasks(bench, page, `scroll-${speed}`, () =>
      scroll(list, speed),
    )
    const { frames, blank } = result
    const toShare = count => (100 * count) / frames.length
    rows.push(
      {
        name: `Scrolling ${NOTES} notes by ${speed} points a frame: longest task`,
        value: longestTask,
        unit: 'ms',
        aim: 50,
      },
      { name: '  dropped frames', value: toShare(countDropped(frames)), unit: '%', aim: 1 },
      { name: '  frames without rows', value: toShare(blank), unit: '%', aim: 0 },
    )
  }
  await scrollTo(list, 0)
  await setTimeout(300)
  const { result: delays, longestTask } = await recordTasks(bench, page, 'search', () =>
    timeKeys(page, page.getByPlaceholder('Search cards'), SEARCHED),
  )
  rows.push(
    { name: 'A letter in the search field until it is drawn', value: median(delays), unit: 'ms', aim: 50 },
    { name: '  the slowest', value: Math.max(...delays), unit: 'ms', aim: 50 },
    { name: '  longest task', value: longestTask, unit: 'ms', aim: 50 },
  )
  await page.close()
  return rows
}
