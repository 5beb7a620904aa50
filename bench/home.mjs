import { setTimeout } from 'node:timers/promises'
import { fillHome } from './lib/fillHome.mjs'
import { median } from './lib/median.mjs'
import { recordTasks } from './lib/recordTasks.mjs'
import { timeUntilDrawn } from './lib/timeUntilDrawn.mjs'

const DECKS = 500
const FOLDERS = 40
const SMALL = 30
const ROUNDS = 10

/** From the start of the page to the frame with the first rows. */
async function timeStart(page) {
  await page.reload({ waitUntil: 'commit' })
  const time = await page.waitForFunction(
    () => document.querySelector('[data-testid="home_cell"]') && performance.now(),
  )
  return time.jsonValue()
}

export async function timeHome(bench, size) {
  const page = await bench.openApp((db, userId) => fillHome(db, userId, size))
  const starts = []
  for (let round = 0; round < ROUNDS / 2; round++) {
    await page.getByTestId('home_cell').first().waitFor()
    await setTimeout(500)
    starts.push(await timeStart(page))
  }

  const returns = []
  const opened = await recordTasks(bench, page, `open-home-${size.decks}`, async () => {
    for (let round = 0; round < ROUNDS; round++) {
      await page.getByTestId('tab_bar_settings').click()
      await setTimeout(200)
      const click = () => page.getByTestId('tab_bar_decks').click()
      returns.push(
        await timeUntilDrawn(page, click, { selector: ':not([inert] *)[data-testid="home_cell"]' }),
      )
    }
  })

  // The decks are below the folders.
  await page.getByTestId('home_cell').first().hover()
  await page.mouse.wheel(0, FOLDERS * 100)
  await setTimeout(500)
  const unfolds = []
  const unfolded = await recordTasks(bench, page, `unfold-${size.decks}`, async () => {
    for (let round = 0; round < ROUNDS; round++) {
      const button = page.locator('[data-testid="deck_cell_expand_or_collapse_button"][aria-expanded=false]')
      const name = await button.first().getAttribute('aria-label')
      const selector = `[aria-label="${name}"][aria-expanded=true]`
      unfolds.push(await timeUntilDrawn(page, () => button.first().click(), { selector }))
      await setTimeout(100)
    }
  })
  await page.close()
  return {
    start: median(starts),
    return: median(returns),
    openTask: opened.longestTask,
    unfold: median(unfolds),
    unfoldTask: unfolded.longestTask,
  }
}

/** The home tab of a user with many decks. */
export async function measureHome(bench) {
  const large = await timeHome(bench, { decks: DECKS, folders: FOLDERS })
  const small = await timeHome(bench, { decks: SMALL, folders: 2 })
  const of = `${SMALL} decks`
  const createRow = (name, key, aim) => ({ name, value: large[key], unit: 'ms', aim, base: small[key], of })
  const decks = `${DECKS} decks in ${FOLDERS} folders`
  return [
    createRow(`Opening the app with ${decks}`, 'start'),
    createRow('  coming back to the home tab', 'return', 50),
    createRow('  longest task', 'openTask', 50),
    createRow('  unfolding a deck', 'unfold', 50),
    createRow('  longest task', 'unfoldTask', 50),
  ]
}
