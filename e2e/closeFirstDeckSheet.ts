import type { Page } from '@playwright/test'
import { find } from './find'
import { expect } from './fixtures'

/** Whoever comes to an empty home for the first time is shown the ways to a first deck. For journeys through the onboarding. */
export async function closeFirstDeckSheet(page: Page) {
  await find(page, 'import_nudge_pdf').waitFor()
  await find(page, 'bulletin_close_button').click()
  await expect(find(page, 'import_nudge_pdf')).toBeHidden()
}
