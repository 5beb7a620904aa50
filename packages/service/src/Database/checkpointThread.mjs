import { fdatasyncSync, fstatSync, openSync } from 'node:fs'
import { DatabaseSync } from 'node:sqlite'
import { parentPort, workerData } from 'node:worker_threads'

/** In milliseconds. A power cut may cost as much of what no answer waits for, such as the steps of a job. */
const INTERVAL = 250
/** In bytes. Whoever writes first after the log was emptied waits for the disk, so a short one is left alone. */
const LONG_LOG = 4 * 1024 * 1024

const db = new DatabaseSync(workerData)
const log = openSync(`${workerData}-wal`, 'r+')
const readVersion = db.prepare('PRAGMA data_version')
let safeVersion
const timer = setInterval(() => {
  try {
    const { data_version: version } = readVersion.get()
    // A disk may sleep while nobody changes anything.
    if (version === safeVersion) return
    fdatasyncSync(log)
    safeVersion = version
    if (fstatSync(log).size > LONG_LOG) db.exec('PRAGMA wal_checkpoint')
  } catch {
    // Such as on a full disk, of which the requests tell. The changes stay in the log until it works.
  }
}, INTERVAL)

parentPort.once('message', () => {
  clearInterval(timer)
  db.close()
})
