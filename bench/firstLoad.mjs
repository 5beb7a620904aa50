import { existsSync, readFileSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import { join } from 'node:path'
import { brotliCompressSync } from 'node:zlib'
import { run } from '../scripts/lib/run.mjs'
import { buildWhenChanged } from '../scripts/lib/workspace.mjs'
import { median } from './lib/median.mjs'

const ROUNDS = 5
const TYPES = { js: 'text/javascript', html: 'text/html', json: 'application/json' }

async function buildEmptyApp() {
  const result = 'dist/empty'
  const sources = ['bench/emptyApp', 'package-lock.json']
  await buildWhenChanged({ name: 'empty-app', sources, result }, () =>
    run('expo', ['export', '--platform', 'web', '--output-dir', `../../${result}`], {
      cwd: 'bench/emptyApp',
      env: { CI: '1' },
    }),
  )
  return result
}

function serve(folder) {
  const server = createServer((request, response) => {
    const asked = join(folder, new URL(request.url, 'http://localhost').pathname)
    const file = existsSync(asked) && statSync(asked).isFile() ? asked : join(folder, 'index.html')
    response.setHeader('content-type', TYPES[file.split('.').pop()] ?? 'application/octet-stream')
    response.end(readFileSync(file))
  })
  return new Promise(resolve => server.listen(0, () => resolve(server)))
}

/** Notes the moment at which the first button appears. */
function noteFirstButton() {
  const observer = new MutationObserver(() => {
    if (!document.querySelector('button, [role=button]')) return
    performance.mark('first button')
    observer.disconnect()
  })
  observer.observe(document, { childList: true, subtree: true })
}

/** The scripts that were requested before the first button appeared. Other scripts load after the first screen. */
const listFirstScripts = page =>
  page.evaluate(() => {
    const [{ startTime: end }] = performance.getEntriesByName('first button')
    const scripts = performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.js'))
    return scripts.filter(({ startTime }) => startTime < end).map(({ name }) => new URL(name).pathname)
  })

/** Opens a page as a first-time visitor, until its first button can be pressed. */
async function openOnce(browser, address, folder) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await page.addInitScript(noteFirstButton)
  const start = performance.now()
  await page.goto(address)
  await page.locator(':is(button, [role=button]):not([inert] *)').first().click({ trial: true })
  const time = performance.now() - start
  const scripts = await listFirstScripts(page)
  const compressed = scripts.map(path => brotliCompressSync(readFileSync(join(folder, path))))
  const size = compressed.reduce((sum, { length }) => sum + length, 0)
  await context.close()
  return { time, size: size / 1024 }
}

async function open(browser, folder) {
  const server = await serve(folder)
  const address = `http://localhost:${server.address().port}`
  const rounds = []
  for (let round = 0; round < ROUNDS; round++) rounds.push(await openOnce(browser, address, folder))
  server.close()
  return { time: median(rounds.map(({ time }) => time)), size: median(rounds.map(({ size }) => size)) }
}

/** The cost of a first visit, compared with an app of the same framework that shows one button. */
export async function measureFirstLoad(bench) {
  const browser = await bench.getBrowser()
  const app = await open(browser, await bench.getWebFolder())
  const empty = await open(browser, await buildEmptyApp())
  const of = 'an empty app'
  return [
    {
      name: 'JavaScript before the first screen',
      value: app.size,
      unit: 'KiB',
      aim: 350,
      base: empty.size,
      of,
    },
    { name: 'Time until its first button can be pressed', value: app.time, unit: 'ms', base: empty.time, of },
  ]
}
