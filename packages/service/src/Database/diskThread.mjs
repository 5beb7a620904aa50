import { DatabaseSync } from 'node:sqlite'
import { parentPort, workerData } from 'node:worker_threads'

/** How much of the latest changes a power cut may cost, in milliseconds. */
const INTERVAL = 250

const db = new DatabaseSync(workerData)
const timer = setInterval(() => {
  try {
    db.exec('PRAGMA wal_checkpoint')
  } catch {
    // Such as on a full disk, of which the requests tell. The changes stay in the log until it works.
  }
}, INTERVAL)

parentPort.once('message', () => {
  clearInterval(timer)
  db.close()
})
