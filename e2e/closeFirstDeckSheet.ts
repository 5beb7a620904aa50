import type { Page } from '@playwright/test'
import { find } from './find'
import { expect } from './fixtures'

/** Closes the sheet with the ways to a first deck, which new users see after the onboarding. */
export async function closeFirstDeckSheet(page: Page) {
  await find(page, 'import_nudge_pdf').waitFor()
  await find(page, 'import_nudge_close').click()
  await expect(find(page, 'import_nudge_pdf')).toBeHidden()
}
