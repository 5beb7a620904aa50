import type { Page } from '@playwright/test'
import { closeFirstDeckSheet } from './closeFirstDeckSheet'
import { find } from './find'
import { findCard } from './findCard'
import { expect, test } from './fixtures'
import { makeDeck } from './makeDeck'
import { pressStep } from './pressStep'

/** Front and back, as they are typed. */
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
/** The two clozes of one sentence are two cards. */
const CARDS = NOTES.length + 1

type Form = {
  address: string
  /** The buttons that lead through the onboarding. For the topic "Other", the service makes no first deck. */
  answers: string[]
  /** The buttons that lead from the first screen about accounts to a new account, and to an existing one. */
  toSignUp: string
  toSignIn: string[]
  save: (page: Page) => Promise<void>
  reveal: (page: Page) => Promise<void>
}

const AT_A_COMPUTER: Form = {
  address: '/',
  answers: [
    'Get Started',
    'Next',
    'General Learning',
    'Languages',
    'Other',
    'Next',
    'Skip',
    'Next',
    "Let's Go",
    "Let's Go",
  ],
  toSignUp: 'Create account',
  toSignIn: [],
  save: page => page.keyboard.press('Control+Enter'),
  reveal: page => page.keyboard.press('Space'),
}

const ON_A_PHONE: Form = {
  address: '/?device=ios',
  answers: [
    'Get Started',
    'Next',
    'Language Proficiency',
    'Other',
    'Next',
    'Next',
    'Next',
    "Let's Go",
    "Let's Go",
    'Maybe Later',
  ],
  toSignUp: 'Continue with email',
  toSignIn: ['Continue with email', 'Sign in'],
  save: page => find(page, 'save').tap(),
  reveal: page => findCard(page).tap(),
}

const press = (page: Page, text: string) =>
  page
    .getByRole('button')
    .filter({ has: page.getByText(text, { exact: true }), visible: true })
    .click()

async function writeNotes(page: Page, { save }: Form) {
  await find(page, 'notes_list_add_note_button').click()
  const getField = (index: number) =>
    page.frameLocator(`[data-testid^="RTE_"] iframe >> nth=${index}`).locator('.content')
  for (const [front, back] of NOTES) {
    // On a busy machine the editor's pages take long to load.
    await expect(getField(0)).toHaveText('', { timeout: 60_000 })
    // The app returns to the first field after each note, on iPhones with a delay.
    await expect(getField(0)).toBeFocused()
    await page.keyboard.type(front)
    await getField(1).click()
    await page.keyboard.type(back)
    await save(page)
  }
  await expect(getField(0)).toHaveText('')
  await page.goBack()
  await expect(page.getByTestId('cards_for_today')).toHaveText(`${CARDS}`)
}

async function study(page: Page, { reveal }: Form) {
  const grade = async (answer: 'Good' | 'Easy') => {
    await reveal(page)
    await find(page, `learning_answer_button_${answer}`).click()
  }
  await find(page, 'deck_general_spaced_repetition_request_learn_button').click()
  await page.getByText('What is Spaced repetition?').click()
  await find(page, 'learning_answer_button_Good').click()
  for (let graded = 0; graded < CARDS; graded++) {
    await page.getByText(`${graded}/${CARDS}`).waitFor()
    await grade('Easy')
    if (graded !== 3) continue
    await page.getByText(`4/${CARDS}`).waitFor()
    await find(page, 'undo_button').click()
    await page.getByText(`3/${CARDS}`).waitFor()
    await grade('Easy')
  }
  await page.getByText(`Amazing, you've reviewed ${CARDS} cards today!`).waitFor()
  // After the first session, the app asks how the user likes it.
  await find(page, 'app_rating_like_button').click()
  await expect(find(page, 'app_rating_like_button')).toHaveCount(0)
  await page.keyboard.press('Enter')
  await find(page, 'streak_achievement_continue_button').click()
}

async function makeFolder(page: Page, name: string) {
  await find(page, 'decks_screen_create_folder').click()
  await page.getByPlaceholder('Folder name', { exact: true }).fill(name)
  await page.keyboard.press('Enter')
  await expect(page.getByText(name, { exact: true })).toBeVisible()
}

async function createAccount(page: Page, email: string, { toSignUp }: Form) {
  const fill = (name: string, text: string) => page.getByRole('textbox', { name, exact: true }).fill(text)
  await find(page, 'tab_bar_settings').click()
  await press(page, 'Sign in or Create account')
  await press(page, toSignUp)
  await fill('Email', email)
  await fill('Password (min 8 characters)', 'lovelace')
  await fill('Confirm password', 'lovelace')
  await press(page, 'Continue')
  await fill('Name', 'Ada')
  await press(page, 'Continue')
}

async function signIn(page: Page, email: string, { address, toSignIn }: Form) {
  await page.addInitScript(() => {
    if (window === window.top) window.localStorage.setItem('k_onboarding_complete', 'true')
  })
  await page.goto(address)
  for (const text of toSignIn) await page.getByText(text, { exact: true }).click()
  await page.getByRole('textbox', { name: 'Email', exact: true }).fill(email)
  await page.getByRole('textbox', { name: 'Password', exact: true }).fill('lovelace')
  await press(page, 'Sign in')
}

for (const [name, form] of Object.entries({ 'at a computer': AT_A_COMPUTER, 'on a phone': ON_A_PHONE })) {
  test.describe(name, () => {
    if (form === ON_A_PHONE) test.use({ viewport: { width: 390, height: 844 }, hasTouch: true })

    test('from the first visit to the second day on another device', async ({
      page,
      browser,
      baseURL,
      viewport,
      hasTouch,
    }) => {
      test.slow()
      await page.goto(form.address)
      for (const button of form.answers) await pressStep(page, button)
      await closeFirstDeckSheet(page)
      await makeDeck(page, 'German')
      await writeNotes(page, form)
      await study(page, form)
      await expect(find(page, 'home_cell')).toContainText('Completed for today')
      await makeFolder(page, 'Languages')
      const email = `ada${Date.now()}@example.com`
      await createAccount(page, email, form)

      await find(page, 'tab_bar_settings').click()
      await expect(page.getByText('Ada', { exact: true })).toBeVisible()

      const otherBrowser = await browser.newContext({ baseURL, viewport, hasTouch })
      await otherBrowser.addCookies([{ name: 'API_TIMEZONE_OFFSET_DAYS_KEY', value: '1', url: baseURL }])
      const otherPage = await otherBrowser.newPage()
      await signIn(otherPage, email, form)
      await expect(find(otherPage, 'streak_indicator_button')).toHaveText('1')
      await expect(otherPage.getByText('Languages', { exact: true })).toBeVisible()
      await find(otherPage, 'home_cell').filter({ hasText: 'German' }).click()
      await expect(otherPage.getByText('der Hund')).toBeVisible()
    })
  })
}
