import { setTimeout } from 'node:timers/promises'
import { parentPort, Worker, workerData } from 'node:worker_threads'

const PAUSE = 20

async function watch({ url, headers }) {
  const waits = []
  let isRunning = true
  parentPort.once('message', () => {
    isRunning = false
  })
  // The first one also loads what this thread sends with.
  await (await fetch(url, { headers })).text()
  while (isRunning) {
    const start = performance.now()
    await (await fetch(url, { headers })).text()
    waits.push(performance.now() - start)
    await setTimeout(PAUSE)
  }
  parentPort.postMessage(waits)
}

/**
 * Asks for something again and again until `stop`, which answers how long each answer took. In a thread of its own: what
 * the measuring process is busy with would count as waiting.
 */
export function timeRequests(url, headers) {
  const worker = new Worker(new URL(import.meta.url), { workerData: { url, headers } })
  return {
    stop() {
      worker.postMessage('stop')
      return new Promise((resolve, reject) => worker.once('message', resolve).once('error', reject))
    },
  }
}

if (workerData?.url) await watch(workerData)
