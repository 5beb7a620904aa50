import { fdatasyncSync, openSync } from 'node:fs'
import { parentPort, workerData } from 'node:worker_threads'

let log

parentPort.on('message', order => {
  if (order === 'stop') return parentPort.close()
  try {
    log ??= openSync(`${workerData}-wal`, 'r+')
    fdatasyncSync(log)
    parentPort.postMessage(undefined)
  } catch (error) {
    parentPort.postMessage(error)
  }
})
