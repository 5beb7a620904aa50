// How a deck with 3,000 notes feels in a browser. Run it with `node bench/notesList.mjs` on Node 24.
import { spawn } from 'node:child_process'
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { chromium } from '@playwright/test'
import { buildApp } from '../scripts/lib/buildApp.mjs'
import { findBrowser } from '../scripts/lib/findBrowser.mjs'
import { median } from './lib/median.mjs'

const NOTES = 3000
const PORT = 4173
const WORDS = [
  'la biblioteca',
  'the capital of Australia, which many take for Sydney',
  'desayunar',
  'mitochondria',
]

async function startService(dataFolder) {
  const options = ['--port', `${PORT}`, '--data', dataFolder, '--web', 'dist/journeys']
  const service = spawn(process.execPath, ['packages/service/src/main.ts', ...options], { stdio: 'inherit' })
  const address = `http://localhost:${PORT}`
  while (!(await fetch(address).catch(() => undefined))?.ok) await setTimeout(100)
  return { service, address }
}

async function fillDeck(page, address) {
  const isSignedIn = request => request.headers().authorization?.startsWith('Bearer ey')
  const [request] = await Promise.all([page.waitForRequest(isSignedIn), page.reload()])
  const { authorization } = request.headers()
  const send = async (path, body) => {
    const headers = { authorization, 'content-type': 'application/json' }
    const answer = await fetch(`${address}/api/${path}`, {
      method: 'POST',
      headers,
      body: JSON.stringify(body),
    })
    if (!answer.ok) throw new Error(`${path}: ${answer.status} ${await answer.text()}`)
    return answer.json()
  }
  const { decks } = await send('decks', { deck: { name: 'Large' } })
  for (let index = 0; index < NOTES; index++) {
    const fields = { front_side: `${WORDS[index % WORDS.length]} ${index}`, back_side: `answer ${index}` }
    await send('notes', {
      note: {
        template_id: 'basic',
        deck_id: decks[0].id,
        fields,
        field_attachments_map: {},
        reverse: false,
      },
    })
  }
}

/**
 * The lengths of the frames while the list moves by some points a frame, as under a quick finger, and the share
 * of those in which the middle of the window had no row yet.
 */
const scroll = (list, step) =>
  list.evaluate(
    (element, distance) =>
      new Promise(resolve => {
        const checkIsRow = y =>
          document.elementFromPoint(innerWidth / 2, y)?.closest('[data-testid^="deck_note_cell_"]')
        let blank = 0
        const frames = []
        let previous = performance.now()
        const move = now => {
          frames.push(now - previous)
          previous = now
          const isAtEnd = element.scrollTop + element.clientHeight >= element.scrollHeight - 1
          if (frames.length > 600 || isAtEnd) return resolve({ frames: frames.slice(1), blank })
          // Rows leave gaps of a few points between them.
          if (element.scrollTop > 600 && ![400, 420].some(checkIsRow)) blank++
          element.scrollTop += distance
          requestAnimationFrame(move)
        }
        requestAnimationFrame(move)
      }),
    step,
  )

/** From a key to the frame that shows its letter. */
async function type(page, text) {
  await page.evaluate(() => {
    window.delays = []
    const note = event => {
      const pressedAt = event.timeStamp
      requestAnimationFrame(() => {
        // The frame after this callback is the one that people see.
        const { port1, port2 } = new MessageChannel()
        port1.onmessage = () => window.delays.push(performance.now() - pressedAt)
        port2.postMessage(undefined)
      })
    }
    document.addEventListener('keydown', note, true)
  })
  await page.getByPlaceholder('Search cards').pressSequentially(text, { delay: 80 })
  await setTimeout(200)
  return page.evaluate(() => window.delays)
}

const getFramesPerSecond = frames => (1000 * frames.length) / frames.reduce((sum, time) => sum + time, 0)

export async function measureNotesList(browser) {
  const dataFolder = mkdtempSync(join(tmpdir(), 'tavo-bench-'))
  const { service, address } = await startService(dataFolder)
  const page = await browser.newPage({ viewport: { width: 1440, height: 900 } })
  try {
    await page.addInitScript(() => window.localStorage.setItem('k_onboarding_complete', 'true'))
    await page.goto(address)
    await page.getByText('Continue as guest', { exact: true }).click()
    await page.getByTestId('tab_bar_settings').waitFor()
    await fillDeck(page, address)
    await page.reload()
    await page.getByTestId('home_cell').click()
    await page
      .getByTestId(/^deck_note_cell_/)
      .first()
      .waitFor()

    const row = page.getByTestId(/^deck_note_cell_/).first()
    const list = await row.evaluateHandle(element => {
      let parent = element.parentElement
      while (parent && !/auto|scroll/.test(getComputedStyle(parent).overflowY)) parent = parent.parentElement
      return parent
    })
    // To the end, page after page.
    let height = 0
    for (let waited = 0; waited < 10; ) {
      const next = await list.evaluate(element => {
        element.scrollTop = element.scrollHeight
        return element.scrollHeight
      })
      waited = next === height ? waited + 1 : 0
      height = next
      await setTimeout(60)
    }
    if (height < NOTES * 60) throw new Error('Not all notes were loaded')
    await list.evaluate(element => {
      element.scrollTop = 0
    })
    await setTimeout(500)

    const results = []
    for (const step of [20, 60, 150]) {
      const { frames, blank } = await scroll(list, step)
      results.push(
        { name: `Scrolling by ${step} points a frame`, unit: 'frames/s', value: getFramesPerSecond(frames) },
        { name: '  the longest frame', unit: 'ms', value: Math.max(...frames) },
        { name: '  frames without rows', unit: '%', value: (100 * blank) / frames.length },
      )
    }
    await list.evaluate(element => {
      element.scrollTop = 0
    })
    await setTimeout(300)
    const delays = await type(page, 'biblioteca 12')
    results.push(
      { name: 'A letter in the search field, median', unit: 'ms', value: median(delays) },
      { name: '  the slowest', unit: 'ms', value: Math.max(...delays) },
    )
    return results
  } finally {
    await page.close()
    service.kill()
    rmSync(dataFolder, { recursive: true, force: true })
  }
}

if (import.meta.main) {
  if (!process.argv.includes('--built')) {
    await buildApp('web', 'dist/journeys', { EXPO_PUBLIC_DEVELOPER_TOOLS: '1' })
  }
  const browser = await chromium.launch({ executablePath: await findBrowser() })
  for (const { name, unit, value } of await measureNotesList(browser)) {
    console.log(`${name.padEnd(44)}${value.toFixed(1)} ${unit}`)
  }
  await browser.close()
}
