import type { Page } from '@playwright/test'

/** Holds back the requests to an address, or those of one method. Returns the function that lets them go. */
export async function holdRequests(page: Page, address: string, method?: string) {
  const { promise: isReleased, resolve: release } = Promise.withResolvers<void>()
  await page.route(address, async route => {
    if (!method || route.request().method() === method) await isReleased
    await route.continue()
  })
  return release
}
