import type { Page } from '@playwright/test'

/**
 * Phones name their controls for screen readers as browsers do for tests. Screens beneath stay in the page, and a
 * closing sheet may be named like the button that opened it.
 */
export const find = (page: Page, name: string) =>
  page
    .locator(`[data-testid="${name}"], [aria-label="${name}"]:not([role="dialog"])`)
    .filter({ visible: true })
