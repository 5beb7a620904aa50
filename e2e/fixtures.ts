import { type ChildProcessByStdio, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createInterface } from 'node:readline'
import type { Readable } from 'node:stream'
import { test as base, expect } from '@playwright/test'

const ROOT = join(__dirname, '..')

/** It takes a free port and tells which. */
async function readAddress(service: ChildProcessByStdio<null, Readable, null>): Promise<string> {
  for await (const line of createInterface(service.stdout)) {
    const address = line.match(/http:\S+/)?.[0]
    if (address) return address
  }
  throw new Error('The service did not start')
}

/** Journeys look after the library as well. */
export const ADMIN_TOKEN = 'journeys'

type Service = { address: string; dataFolder: string }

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

export const test = base.extend<Expectations & Automatic, { service: Service }>({
  service: [
    // biome-ignore lint/correctness/noEmptyPattern: the test library reads the names from the pattern
    async ({}, use) => {
      const dataFolder = mkdtempSync(join(tmpdir(), 'tavo-journey-'))
      const main = join(ROOT, 'packages/service/src/main.ts')
      const web = join(ROOT, 'dist/journeys')
      const service = spawn('node', [main, '--port', '0', '--data', dataFolder, '--web', web], {
        stdio: ['ignore', 'pipe', 'inherit'],
        env: { ...process.env, TAVO_ADMIN_TOKEN: ADMIN_TOKEN },
      })
      const address = await readAddress(service)
      await use({ address, dataFolder })
      service.kill()
      rmSync(dataFolder, { recursive: true, force: true })
    },
    { scope: 'worker' },
  ],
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
