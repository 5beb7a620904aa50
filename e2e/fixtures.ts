import { expect } from '@playwright/test'
import { serviceTest } from './service'

/** Messages that a journey provokes on purpose; everything else in the console fails it. */
type Expectations = { expectedConsoleErrors: RegExp[] }

/** Alerts rise for a fifth of a second, longer where the machine is busy. */
function waitForRisenAlerts() {
  const alerts = [...document.querySelectorAll('[role="alertdialog"]')]
  const motions = document.getAnimations().filter(({ effect }) => {
    const target = effect instanceof KeyframeEffect && effect.target
    return target && alerts.some(alert => target.contains(alert))
  })
  return Promise.allSettled(motions.map(({ finished }) => finished))
}

type Automatic = { quietConsole: undefined; standingAlerts: undefined }

export const test = serviceTest.extend<Expectations & Automatic>({
  baseURL: ({ service }, use) => use(service.address),
  expectedConsoleErrors: [[], { option: true }],
  quietConsole: [
    async ({ page, expectedConsoleErrors }, use) => {
      const errors: string[] = []
      const note = (text: string) => {
        if (!expectedConsoleErrors.some(pattern => pattern.test(text))) errors.push(text)
      }
      page.on('pageerror', error => note(error.stack ?? String(error)))
      page.on('console', message => {
        if (message.type() === 'error') note(message.text())
      })
      await use(undefined)
      expect(errors).toEqual([])
    },
    { auto: true },
  ],
  standingAlerts: [
    async ({ page }, use) => {
      // A button that still rises has left the pointer when that is released: the press would be lost. People see where
      // it comes to stand first.
      const wait = async () => void (await page.evaluate(waitForRisenAlerts))
      await page.addLocatorHandler(page.getByRole('alertdialog'), wait, { noWaitAfter: true })
      await use(undefined)
    },
    { auto: true },
  ],
})

export { expect }
