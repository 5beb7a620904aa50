import type { Locator, Page } from '@playwright/test'

/**
 * Presses the Tab key until the control has the focus. It looks at once after each press: one too many would leave the
 * page for the browser's own buttons.
 */
export async function tabTo(page: Page, control: Locator) {
  const focused = control.and(page.locator(':focus'))
  do await page.keyboard.press('Tab')
  while (!(await focused.isVisible()))
}
