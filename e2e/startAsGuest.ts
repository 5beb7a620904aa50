import type { Page } from '@playwright/test'
import { find } from './find'

/** Signs in as a returning guest, without the onboarding. */
export async function signInAsGuest(page: Page, address = '/') {
  await page.addInitScript(() => {
    // Cards stand in frames that have no storage.
    if (window !== window.top) return
    window.localStorage.setItem('k_onboarding_complete', 'true')
    // The app asks at most once a day how the user likes it.
    window.localStorage.setItem('SyncStorage_AppRatingLastShownAt', String(Date.now()))
  })
  await page.goto(address)
  await page.getByText('Continue as guest', { exact: true }).click()
  await page.getByTestId('tab_bar_settings').waitFor()
}

/** Opens the app as a returning guest who closes the sheet for newcomers whenever it comes. */
export async function startAsGuest(page: Page, address?: string) {
  // A second after an empty home screen, the app opens a sheet with the ways to a first deck.
  const firstDeckSheet = find(page, 'import_nudge_pdf')
  // The sheet also closes when another screen opens. The test library's own click would then go on looking for the
  // button, and if an alert opened, this click and the journey's own action would wait for each other.
  const close = find(page, 'import_nudge_close')
  await page.addLocatorHandler(firstDeckSheet, () =>
    close.evaluateAll(([button]: HTMLElement[]) => button?.click()),
  )
  await signInAsGuest(page, address)
}
