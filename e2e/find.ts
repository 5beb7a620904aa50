import type { Page } from '@playwright/test'

/**
 * Finds a control by its name for screen readers on phones, or for tests in browsers. Screens below stay in the page,
 * and a closing sheet may have the name of the button that opened it.
 */
export const find = (page: Page, name: string) =>
  page
    .locator(`[data-testid="${name}"], [aria-label="${name}"]:not([role="dialog"])`)
    .filter({ visible: true })
