import type { Page } from '@playwright/test'
import { find } from './find'
import { expect, test } from './fixtures'
import { makeDeck } from './makeDeck'

/** Front and back, as one types them. */
const NOTES: [string, string][] = [
  ['der Hund', 'the dog'],
  ['die Katze', 'the cat'],
  ['Ich {{bin}} hier und du {{bist}} dort.', ''],
  ['$$a^2 + b^2 = ?$$', '$$c^2$$'],
  ['日本', 'Japan'],
  ['مرحبا', 'hello'],
  ['🍎 + 🍏', '2 apples'],
  ['<b>not bold</b> & more', 'as it was written'],
  ['Schön {{c1::groß}}', 'capital ẞ'],
  ['viele Wörter '.repeat(8), 'many words'],
]
/** The two hidden parts of one sentence are asked one by one. */
const CARDS = NOTES.length + 1

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

async function answerQuestions(page: Page) {
  await press(page, 'Get Started')
  await press(page, 'Next')
  await press(page, 'General Learning')
  await press(page, 'Languages')
  await press(page, 'Japanese')
  await press(page, 'Next')
  await press(page, 'Skip')
  await press(page, 'Next')
  await press(page, "Let's Go")
  await press(page, "Let's Go")
  await press(page, 'Maybe Later')
}

async function writeNotes(page: Page) {
  await find(page, 'notes_list_add_note_button').click()
  const getField = (index: number) => page.frameLocator(`iframe >> nth=${index}`).locator('.content')
  for (const [front, back] of NOTES) {
    await expect(getField(0)).toHaveText('')
    await getField(0).click()
    await page.keyboard.type(front)
    await getField(1).click()
    await page.keyboard.type(back)
    await page.keyboard.press('Control+Enter')
  }
  await expect(getField(0)).toHaveText('')
  await page.goBack()
  await expect(page.getByTestId('cards_for_today')).toHaveText(`${CARDS}`)
}

async function study(page: Page) {
  await find(page, 'deck_general_spaced_repetition_request_learn_button').click()
  await page.getByText('What is Spaced repetition?').waitFor()
  const grade = async (key: string) => {
    await page.keyboard.press('Space')
    await find(page, 'learning_answer_button_Good').waitFor()
    await page.keyboard.press(key)
  }
  await grade('3')
  for (let graded = 0; graded < CARDS; graded++) {
    await page.getByText(`${graded}/${CARDS}`).waitFor()
    await grade('4')
    if (graded !== 3) continue
    await page.getByText(`4/${CARDS}`).waitFor()
    await page.keyboard.press('z')
    await page.getByText(`3/${CARDS}`).waitFor()
    await grade('4')
  }
  await page.getByText(`Amazing, you've reviewed ${CARDS} cards today!`).waitFor()
  await page.keyboard.press('Enter')
  await find(page, 'streak_achievement_continue_button').click()
}

async function createAccount(page: Page, email: string) {
  const fill = (name: string, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text)
  await page.getByTestId('tab_bar_settings').click()
  await press(page, 'Sign in or Create account')
  await press(page, 'Create account')
  await fill('Email', email)
  await fill('Password (min 8 characters)', 'lovelace')
  await fill('Confirm password', 'lovelace')
  await press(page, 'Continue')
  await fill('Name', 'Ada')
  await press(page, 'Continue')
}

async function signIn(page: Page, email: string) {
  await page.addInitScript(() => {
    if (window === window.top) window.localStorage.setItem('k_onboarding_complete', 'true')
  })
  await page.goto('/')
  await page.getByRole('textbox', { name: 'Email', exact: true }).fill(email)
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('lovelace')
  await press(page, 'Sign in')
}

test('from the first visit to the second day on another device', async ({ page, browser, baseURL }) => {
  test.slow()
  await page.goto('/')
  await answerQuestions(page)
  await makeDeck(page, 'German')
  await writeNotes(page)
  await study(page)
  await expect(find(page, 'home_cell')).toContainText('Completed for today')
  const email = `ada${Date.now()}@example.com`
  await createAccount(page, email)

  await page.getByTestId('tab_bar_settings').click()
  await expect(page.getByText('Ada', { exact: true })).toBeVisible()

  const otherBrowser = await browser.newContext({ baseURL })
  await otherBrowser.addCookies([{ name: 'API_TIMEZONE_OFFSET_DAYS_KEY', value: '1', url: baseURL }])
  const otherPage = await otherBrowser.newPage()
  await signIn(otherPage, email)
  await expect(find(otherPage, 'streak_indicator_button')).toHaveText('1')
  await find(otherPage, 'home_cell').click()
  await expect(otherPage.getByText('der Hund')).toBeVisible()
  await otherBrowser.close()
})
