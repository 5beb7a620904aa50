import { setTimeout } from 'node:timers/promises'
import { fillDeck } from './lib/fillDeck.mjs'
import { fillHome } from './lib/fillHome.mjs'
import { median } from './lib/median.mjs'

/** What a pupil has after a year. */
const DECKS = 40
const NOTES = 2900
const ROUNDS = 5
const VISITS = 3
/** Milliseconds that users look at a deck before they write a card. Meanwhile the editor's code is loaded. */
const LOOK = 2500
const waitForClick = page =>
  page.evaluate(
    () =>
      new Promise(resolve => {
        const note = ({ timeStamp }) => resolve(timeStamp)
        window.addEventListener('click', note, { capture: true, once: true })
      }),
  )

/** The moment at which the field with the keyboard holds this text. */
async function waitForText(page, text) {
  const time = await page.waitForFunction(awaited => {
    const field = document.activeElement?.contentDocument?.activeElement
    return field?.role === 'textbox' && field.textContent === awaited && performance.now()
  }, text)
  return time.jsonValue()
}

export async function timeEditor(bench) {
  const fill = (db, userId) => {
    fillHome(db, userId, { decks: DECKS, folders: 4 })
    fillDeck(db, userId, NOTES)
  }
  const page = await bench.openApp(fill)
  await page.getByTestId('home_cell').filter({ hasText: 'Large' }).click()
  const button = page.getByTestId('notes_list_add_note_button')
  await button.waitFor()
  const openEditor = async () => {
    await button.waitFor()
    await setTimeout(LOOK)
    const [clickedAt] = await Promise.all([waitForClick(page), button.click()])
    await waitForText(page, '')
    await page.keyboard.press('a')
    const shownAt = await waitForText(page, 'a')
    await page.keyboard.press('Backspace')
    await waitForText(page, '')
    await page.getByTestId('back').last().click()
    return shownAt - clickedAt
  }

  // The first editor of a visit also runs its code.
  const firsts = []
  for (let visit = 0; visit < VISITS; visit++) {
    await page.reload()
    firsts.push(await openEditor())
  }
  const later = []
  for (let round = 0; round < ROUNDS; round++) later.push(await openEditor())
  await page.close()
  return { first: median(firsts), later: median(later) }
}

/** From "Add cards" to the first letter in the editor. */
export async function measureOpenEditor(bench) {
  const { first, later } = await timeEditor(bench)
  return [
    { name: '"Add cards" until a letter shows', value: first, unit: 'ms' },
    { name: '  once more', value: later, unit: 'ms' },
  ]
}
