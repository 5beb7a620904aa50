import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'
import { runQuietly } from './run.mjs'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome']

function findOnPath() {
  for (const name of NAMES) {
    for (const folder of (process.env.PATH ?? '').split(delimiter)) {
      const path = join(folder, name)
      try {
        accessSync(path, constants.X_OK)
        return path
      } catch {
        // Not here: the next folder may have it.
      }
    }
  }
  return undefined
}

/**
 * The browser for the journeys: a setting, one on the machine, the system's package, or else the
 * test library's own download (then the answer is undefined and the library finds it by itself).
 */
export async function findBrowser() {
  const known = process.env.TAVO_BROWSER ?? findOnPath()
  if (known) return known

  console.log('Installing a browser for the journeys…')
  if (process.getuid?.() === 0) {
    await runQuietly('apt-get', ['update'])
    await runQuietly('apt-get', ['install', '--yes', '--no-install-recommends', 'chromium'])
    const installed = findOnPath()
    if (installed) return installed
  }
  const { isOk, output } = await runQuietly('playwright', ['install', 'chromium'])
  if (!isOk) throw new Error(`No browser could be found or installed. Set TAVO_BROWSER to one.\n${output}`)
  return undefined
}
