import type { Page } from '@playwright/test'
import { find } from './find'
import { waitUntilRisen } from './fixtures'

/** Into the app without the onboarding, as somebody who has been here before. */
export async function startAsGuest(page: Page, address = '/') {
  await page.addInitScript(() => {
    // Cards and editors stand in frames that have no storage.
    if (window !== window.top) return
    window.localStorage.setItem('k_onboarding_complete', 'true')
    // Whoever was asked today how the app is liked is not asked again.
    window.localStorage.setItem('SyncStorage_AppRatingLastShownAt', String(Date.now()))
  })
  // Whoever has no deck is shown the ways to a first one, a second after the empty home.
  const firstDeckSheet = find(page, 'import_nudge_pdf')
  await page.addLocatorHandler(firstDeckSheet, async () => {
    await waitUntilRisen(page)
    await find(page, 'bulletin_close_button').click()
  })
  await page.goto(address)
  await page.getByText('Continue as guest', { exact: true }).click()
  await page.getByTestId('tab_bar_settings').waitFor()
}
