import { fork } from 'node:child_process'
import { once } from 'node:events'
import { setTimeout } from 'node:timers/promises'

const PAUSE = 20

async function watch(url, headers) {
  const waits = []
  let isRunning = true
  process.once('message', () => {
    isRunning = false
  })
  // The first request also loads the code that sends it.
  await (await fetch(url, { headers })).text()
  while (isRunning) {
    const start = performance.now()
    await (await fetch(url, { headers })).text()
    waits.push(performance.now() - start)
    await setTimeout(PAUSE)
  }
  process.send(waits, () => process.disconnect())
}

/**
 * Sends a request again and again until `stop`, which returns how long each answer took. It runs in a process of its
 * own, since the measuring one is busy at times.
 */
export function timeRequests(url, headers) {
  const watcher = fork(import.meta.filename, [url, JSON.stringify(headers)])
  return {
    async stop() {
      watcher.send('stop')
      const [waits] = await once(watcher, 'message')
      return waits
    },
  }
}

if (process.argv[1] === import.meta.filename) await watch(process.argv[2], JSON.parse(process.argv[3]))
