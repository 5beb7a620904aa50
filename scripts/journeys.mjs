import { buildJourneysApp, buildJourneysPhoneApp } from './lib/buildJourneysApp.mjs'
import { findBrowser } from './lib/findBrowser.mjs'
import { run, runQuietly } from './lib/run.mjs'
import { installPackages } from './lib/workspace.mjs'

// Runs some journeys: `node scripts/journeys.mjs study offline -g "taken back"`. Takes the arguments of `playwright test`.
await installPackages()
const browser = await findBrowser()
await buildJourneysApp()
const args = ['test', '--config=e2e/playwright.config.ts', '--reporter=list', ...process.argv.slice(2)]
const { output } = await runQuietly('playwright', [...args, '--list'])
if (output.includes('phone/')) {
  await buildJourneysPhoneApp('ios')
  await buildJourneysPhoneApp('android')
}
await run('playwright', args, { env: browser && { TAVO_BROWSER: browser } }).catch(() => {
  // The list that was just printed gives the reasons.
  process.exitCode = 1
})
