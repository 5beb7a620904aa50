import type { BrowserContext, Page } from '@playwright/test'
import { fillDeck } from './fillDeck'
import { find } from './find'
import { findCard } from './findCard'
import { expect, test } from './fixtures'
import { startAsGuest } from './startAsGuest'

const PHONE = '/?device=ios'

/** A phone has the app itself without a connection, so only requests to the service fail. */
async function openWithoutConnection(context: BrowserContext) {
  await context.route('**/api/**', route => route.abort())
  const page = await context.newPage()
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'onLine', { configurable: true, value: false }),
  )
  await page.goto(PHONE)
  return page
}

const tellConnection = (page: Page, isOnline: boolean) =>
  page.evaluate(value => {
    Object.defineProperty(navigator, 'onLine', { configurable: true, value })
    window.dispatchEvent(new Event(value ? 'online' : 'offline'))
  }, isOnline)

async function connect(context: BrowserContext, page: Page) {
  await context.unrouteAll()
  await tellConnection(page, true)
}

/** Opens the only deck from the home screen, and waits until it has been downloaded. */
async function downloadDeck(page: Page) {
  await find(page, 'home_cell').tap()
  await find(page, 'deck_info_screen_deck_options_button').tap()
  await find(page, 'deck_settings_offline_learning_cell').tap()
  await find(page, 'deck_settings_offline_mode_switch_cell').tap()
  for (const _ of ['settings', 'deck']) await page.goBack()
  await expect(page.getByTestId('deck_download_success')).toBeVisible()
}

test.use({
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  // Requests that are running when the connection is lost.
  expectedConsoleErrors: [/ERR_FAILED/],
})

test('a deck is downloaded, studied after a start without a connection, and its grades arrive', async ({
  page,
  context,
}) => {
  await startAsGuest(page, PHONE)
  const deck = await fillDeck(page, 'Spanish verbs', { hablar: 'to speak', '<tts>comer</tts>': 'to eat' })
  await deck.addNoteWithPicture('vivir', 'to live', await page.screenshot())
  await downloadDeck(page)
  await page.close()

  const reopened = await openWithoutConnection(context)
  await expect(find(reopened, 'home_cell')).toContainText('Cards for today:3')
  await find(reopened, 'home_cell').tap()
  await expect(reopened.getByText('3 cards downloaded')).toBeVisible()
  await find(reopened, 'deck_general_spaced_repetition_request_learn_button').tap()
  await reopened.getByText('What is Spaced repetition?').tap()
  await find(reopened, 'learning_answer_button_Good').tap()
  for (const front of ['hablar', 'comer', 'vivir']) {
    await expect(findCard(reopened)).toContainText(front)
    if (front === 'vivir') {
      const image = findCard(reopened).locator('img.cardAttachmentImage')
      await expect.poll(() => image.evaluate((element: HTMLImageElement) => element.naturalWidth)).toBe(390)
    }
    await findCard(reopened).tap()
    await find(reopened, 'learning_answer_button_Good').tap()
  }
  await expect(reopened.getByText("Amazing, you've reviewed all cards for today!")).toBeVisible()

  await connect(context, reopened)
  // A request that fails while the connection returns is repeated after 15 seconds.
  await expect.poll(deck.readReviewCounts, { timeout: 30_000 }).toEqual({ hablar: 1, comer: 1, vivir: 1 })
})

test('a grade given without a connection arrives too when the session is left by the way back', async ({
  page,
  context,
}) => {
  await startAsGuest(page, PHONE)
  const deck = await fillDeck(page, 'Spanish verbs', { hablar: 'to speak', comer: 'to eat' })
  await downloadDeck(page)
  await context.route('**/api/**', route => route.abort())
  await tellConnection(page, false)
  await expect(page.getByText('2 cards downloaded')).toBeVisible()
  await find(page, 'deck_general_spaced_repetition_request_learn_button').tap()
  await page.getByText('What is Spaced repetition?').tap()
  await find(page, 'learning_answer_button_Good').tap()
  await findCard(page).tap()
  await find(page, 'learning_answer_button_Good').tap()
  await expect(findCard(page)).toContainText('comer')
  await page.goBack()
  await connect(context, page)
  await expect.poll(deck.readReviewCounts, { timeout: 30_000 }).toEqual({ hablar: 1, comer: 0 })
})
