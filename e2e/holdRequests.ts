import type { Page } from '@playwright/test'

const PROBE = '/?probe'

/** Holds back the requests to an address, or those of one method. Returns the function that lets them go. */
export async function holdRequests(page: Page, address: string, method?: string) {
  const { promise: isReleased, resolve: release } = Promise.withResolvers<void>()
  await page.route(address, async route => {
    if (!method || route.request().method() === method) await isReleased
    await route.continue()
  })
  // For a moment after a page's first route, Chromium still lets requests through.
  await page.route(`**${PROBE}`, route => route.fulfill({ body: 'caught' }))
  await page.waitForFunction(async url => (await (await fetch(url)).text()) === 'caught', PROBE)
  return release
}
