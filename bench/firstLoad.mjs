import { existsSync, readFileSync, statSync } from 'node:fs'
import { createServer } from 'node:http'
import { join } from 'node:path'
import { gzipSync } from 'node:zlib'
import { buildApp } from '../scripts/lib/buildApp.mjs'
import { run } from '../scripts/lib/run.mjs'
import { median } from './lib/median.mjs'

const ROUNDS = 5
const TYPES = { js: 'text/javascript', html: 'text/html', json: 'application/json' }

function serve(folder) {
  const server = createServer((request, response) => {
    const asked = join(folder, new URL(request.url, 'http://localhost').pathname)
    const file = existsSync(asked) && statSync(asked).isFile() ? asked : join(folder, 'index.html')
    response.setHeader('content-type', TYPES[file.split('.').pop()] ?? 'application/octet-stream')
    response.end(readFileSync(file))
  })
  return new Promise(resolve => server.listen(0, () => resolve(server)))
}

/** Opens a page as somebody who has never been there, until its first button can be pressed. */
async function openOnce(browser, address) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  const sizes = []
  page.on('response', response => {
    if (response.url().endsWith('.js')) sizes.push(response.body().then(body => gzipSync(body).length))
  })
  const start = performance.now()
  await page.goto(address)
  await page.getByRole('button').first().click({ trial: true })
  const time = performance.now() - start
  const size = (await Promise.all(sizes)).reduce((sum, bytes) => sum + bytes, 0)
  await context.close()
  return { time, size: size / 1024 }
}

async function open(browser, folder) {
  const server = await serve(folder)
  const address = `http://localhost:${server.address().port}`
  const rounds = []
  for (let round = 0; round < ROUNDS; round++) rounds.push(await openOnce(browser, address))
  server.close()
  return { time: median(rounds.map(({ time }) => time)), size: median(rounds.map(({ size }) => size)) }
}

/** What the first visit costs, beside an app of the same framework that shows one button. */
export async function measureFirstLoad(browser) {
  await buildApp('web', 'dist/web')
  await run('expo', ['export', '--platform', 'web', '--output-dir', '../../dist/empty'], {
    cwd: 'bench/emptyApp',
  })
  const [app, empty] = [await open(browser, 'dist/web'), await open(browser, 'dist/empty')]
  return [
    {
      name: 'JavaScript before the first screen',
      unit: 'KiB',
      value: app.size,
      base: empty.size,
      of: 'an empty app',
    },
    { name: 'Time until the first press', unit: 'ms', value: app.time, base: empty.time, of: 'an empty app' },
  ]
}
