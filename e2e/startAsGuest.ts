import type { Page } from '@playwright/test'

/** Into the app without the onboarding, as somebody who has been here before. */
export async function startAsGuest(page: Page, address = '/') {
  await page.addInitScript(() => {
    // Cards and editors stand in frames that have no storage.
    if (window === window.top) window.localStorage.setItem('k_onboarding_complete', 'true')
  })
  await page.goto(address)
  await page.getByText('Continue as guest', { exact: true }).click()
  await page.getByTestId('tab_bar_settings').waitFor()
}
