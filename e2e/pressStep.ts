import type { Page } from '@playwright/test'
import { expect } from './fixtures'

/** While a step of the onboarding slides in, it is shifted sideways. */
function checkIsInPlace(button: Element) {
  for (let element: Element | null = button; element; element = element.parentElement) {
    if (Math.abs(new DOMMatrix(getComputedStyle(element).transform).e) >= 1) return false
  }
  return true
}

/**
 * Presses a button of the onboarding. A press is lost if the button moves away from the pointer before its release. The
 * role leaves out a step that is still sliding away.
 */
export async function pressStep(page: Page, name: string) {
  const button = page.getByRole('button', { name, exact: true })
  await expect(async () => expect(await button.evaluate(checkIsInPlace)).toBe(true)).toPass()
  await button.click()
}
