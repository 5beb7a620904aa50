import type { Page } from '@playwright/test'

/** Into the app without the onboarding, as somebody who has been here before. */
export async function startAsGuest(page: Page, address = '/') {
  await page.addInitScript(() => {
    // Cards and editors stand in frames that have no storage.
    if (window !== window.top) return
    window.localStorage.setItem('k_onboarding_complete', 'true')
    // Whoever was asked today how the app is liked is not asked again.
    window.localStorage.setItem('SyncStorage_AppRatingLastShownAt', String(Date.now()))
  })
  await page.goto(address)
  await page.getByText('Continue as guest', { exact: true }).click()
  await page.getByTestId('tab_bar_settings').waitFor()
}
