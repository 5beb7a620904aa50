import type { Page } from '@playwright/test'

/** Phones name their controls for screen readers as browsers do for tests. Screens beneath stay in the page. */
export const find = (page: Page, name: string) =>
  page.locator(`[data-testid="${name}"], [aria-label="${name}"]`).filter({ visible: true })
