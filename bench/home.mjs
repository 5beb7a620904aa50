import { setTimeout } from 'node:timers/promises'
import { createDeck } from '../packages/service/src/Decks/createDeck.ts'
import { createShelfId } from '../packages/service/src/Decks/deckTree.ts'
import { median } from './lib/median.mjs'
import { recordTasks } from './lib/recordTasks.mjs'
import { timeUntilDrawn } from './lib/timeUntilDrawn.mjs'

/** Which deck of its tree each one lies in, six levels deep. */
const PARENTS = [undefined, 0, 0, 0, 1, 4, 5, 6, 4, 4]
const TREES = 50
const FOLDERS = 40
const ROUNDS = 10

/** Every second tree lies in a folder. */
function fillHome(db, userId, { trees, folders }) {
  const now = Math.floor(Date.now() / 1000)
  const addFolder = db.prepare(
    "INSERT INTO folders (id, user_id, name, color, position) VALUES (?, ?, ?, 'blue', ?)",
  )
  const folderIds = Array.from({ length: folders }, (_, index) => {
    const id = createShelfId(db)
    addFolder.run(id, userId, `Folder ${index}`, index)
    return id
  })
  for (let tree = 0; tree < trees; tree++) {
    const folderId = tree % 2 ? folderIds[tree % folders] : null
    const decks = []
    for (const parent of PARENTS) {
      const place = parent === undefined ? { folderId } : { parentId: decks[parent] }
      const name = `Deck ${tree}.${decks.length}`
      decks.push(createDeck(db, { ownerId: userId, name, ...place }, now))
    }
  }
}

/** From the start of the page to the frame with the first rows. */
async function timeStart(page) {
  await page.reload({ waitUntil: 'commit' })
  const time = await page.waitForFunction(
    () => document.querySelector('[data-testid="home_cell"]') && performance.now(),
  )
  return time.jsonValue()
}

async function open(bench, size) {
  const page = await bench.openApp((db, userId) => fillHome(db, userId, size))
  const starts = []
  for (let round = 0; round < ROUNDS / 2; round++) {
    await page.getByTestId('home_cell').first().waitFor()
    await setTimeout(500)
    starts.push(await timeStart(page))
  }

  const returns = []
  const opened = await recordTasks(bench, page, `open-home-${size.trees}`, async () => {
    for (let round = 0; round < ROUNDS; round++) {
      await page.getByTestId('tab_bar_settings').click()
      await setTimeout(200)
      const click = () => page.getByTestId('tab_bar_decks').click()
      returns.push(await timeUntilDrawn(page, click, { selector: '[data-testid="home_cell"]' }))
    }
  })

  // The decks stand below the folders.
  await page.getByTestId('home_cell').first().hover()
  await page.mouse.wheel(0, FOLDERS * 100)
  await setTimeout(500)
  const unfolds = []
  const unfolded = await recordTasks(bench, page, `unfold-${size.trees}`, async () => {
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

/** The home tab of somebody with many decks. */
export async function measureHome(bench) {
  const large = await open(bench, { trees: TREES, folders: FOLDERS })
  const small = await open(bench, { trees: 3, folders: 2 })
  const of = `${3 * PARENTS.length} decks`
  const createRow = (name, key, aim) => ({ name, value: large[key], unit: 'ms', aim, base: small[key], of })
  const decks = `${TREES * PARENTS.length} decks in ${FOLDERS} folders`
  return [
    createRow(`Opening the app with ${decks}`, 'start'),
    createRow('  coming back to the home tab', 'return', 50),
    createRow('  longest task', 'openTask', 50),
    createRow('  unfolding a deck', 'unfold', 50),
    createRow('  longest task', 'unfoldTask', 50),
  ]
}
