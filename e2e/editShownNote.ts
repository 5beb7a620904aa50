import type { Page } from '@playwright/test'
import { find } from './find'
import { waitUntilRisen } from './fixtures'

/** Opens the editor from the sheet with a note's cards, which may still be rising. */
export async function editShownNote(page: Page) {
  const button = find(page, 'Edit note')
  await button.waitFor()
  await waitUntilRisen(page)
  await button.click()
}
