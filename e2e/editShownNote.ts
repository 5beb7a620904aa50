import type { Page } from '@playwright/test'
import { find } from './find'
import { waitUntilRisen } from './fixtures'

/** From the cards of a note, whose sheet may still rise, into its editor. */
export async function editShownNote(page: Page) {
  const button = find(page, 'Edit note')
  await button.waitFor()
  await waitUntilRisen(page)
  await button.click()
}
