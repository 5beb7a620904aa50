import type { Page } from '@playwright/test'
import { find } from './find'
import { expect } from './fixtures'

/** Opens the first card from the page of a deck. New users see an introduction before it. */
export async function startStudy(page: Page) {
  await find(page, 'deck_general_spaced_repetition_request_learn_button').click()
  await expect(page.getByText('What is Spaced repetition?')).toBeVisible()
  for (const key of ['Space', '3']) await page.keyboard.press(key)
}
