import { chromium } from '@playwright/test'
import { startTestService } from '../../packages/service/src/Testing/startTestService.ts'
import { buildApp } from '../../scripts/lib/buildApp.mjs'
import { findBrowser } from '../../scripts/lib/findBrowser.mjs'

function once(make) {
  let made
  return () => {
    made ??= make()
    return made
  }
}

/**
 * What the measures share: one build of the app, one browser, one service with a data folder of its own. Each is
 * started when a measure first needs it, and `close` ends all of them.
 */
export function createWorkbench({ webFolder, traceFolder, slowness }) {
  const closers = []

  const getWebFolder = once(async () => {
    if (webFolder) return webFolder
    await buildApp('web', 'dist/web')
    return 'dist/web'
  })

  const getBrowser = once(async () => {
    const browser = await chromium.launch({ executablePath: await findBrowser() })
    closers.push(() => browser.close())
    return browser
  })

  const getService = once(async () => {
    const service = await startTestService({ webFolder: await getWebFolder() })
    closers.push(service.close)
    return service
  })

  return {
    traceFolder,
    getWebFolder,
    getBrowser,

    /** Opens the app in a window of its own, for a new user. `fill` gets the database and the user's id. */
    async openApp(fill, factor = slowness) {
      const [browser, service] = [await getBrowser(), await getService()]
      const page = await browser.newPage({ viewport: { width: 1440, height: 900 } })
      await page.addInitScript(() => {
        // The frames of cards and editors have no storage.
        if (window === window.top) window.localStorage.setItem('k_onboarding_complete', 'true')
      })
      await page.goto(new URL(service.address).origin)
      await page.getByText('Continue as guest', { exact: true }).click()
      await page.getByTestId('tab_bar_settings').waitFor()
      const { id } = service.db.prepare('SELECT max(id) AS id FROM users').get()
      service.db.exec('BEGIN')
      fill(service.db, id)
      service.db.exec('COMMIT')
      await page.reload()
      const session = await page.context().newCDPSession(page)
      await session.send('Emulation.setCPUThrottlingRate', { rate: factor })
      return page
    },

    async close() {
      for (const close of closers.reverse()) await close()
    },
  }
}
