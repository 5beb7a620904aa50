import { type ChildProcess, spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { test as base, expect } from '@playwright/test'

const ROOT = join(__dirname, '..')

function findFreePort(): Promise<number> {
  return new Promise(resolve => {
    const probe = createServer()
    probe.listen(0, () => {
      const address = probe.address()
      const port = typeof address === 'object' && address ? address.port : 0
      probe.close(() => resolve(port))
    })
  })
}

async function waitUntilItAnswers(address: string, service: ChildProcess): Promise<void> {
  for (let attempt = 0; attempt < 100; attempt++) {
    if (service.exitCode !== null) throw new Error(`The service ended with code ${service.exitCode}`)
    const answer = await fetch(address).catch(() => undefined)
    if (answer?.ok) return
    await new Promise(resolve => setTimeout(resolve, 100))
  }
  throw new Error('The service did not answer within ten seconds')
}

type Service = { address: string; dataFolder: string }

/** Messages that a journey provokes on purpose; everything else in the console fails it. */
type Expectations = { expectedConsoleErrors: RegExp[] }

export const test = base.extend<Expectations & { quietConsole: undefined }, { service: Service }>({
  service: [
    // biome-ignore lint/correctness/noEmptyPattern: the test library reads the names from the pattern
    async ({}, use) => {
      const dataFolder = mkdtempSync(join(tmpdir(), 'tavo-journey-'))
      const port = await findFreePort()
      const main = join(ROOT, 'packages/service/src/main.ts')
      const web = join(ROOT, 'dist/journeys')
      const service = spawn('node', [main, '--port', `${port}`, '--data', dataFolder, '--web', web], {
        stdio: ['ignore', 'ignore', 'inherit'],
      })
      const address = `http://localhost:${port}`
      await waitUntilItAnswers(address, service)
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
})

export { expect }
