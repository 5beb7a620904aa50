import { createServer } from 'node:net'
import { buildApp } from './lib/buildApp.mjs'
import { run } from './lib/run.mjs'
import { installPackages } from './lib/workspace.mjs'

const HOST = process.env.TAVO_HOST || '127.0.0.1'
const FIRST_PORT = Number(process.env.PORT ?? 4000)

function checkPortIsFree(port) {
  return new Promise((resolve, reject) => {
    const probe = createServer()
    // An address of another machine has no free port at all.
    probe.once('error', error => (error.code === 'EADDRINUSE' ? resolve(false) : reject(error)))
    // Tried on the service's own address: a port may be taken there and free on all others.
    probe.listen(port, HOST, () => probe.close(() => resolve(true)))
  })
}

async function findFreePort(port) {
  return (await checkPortIsFree(port)) ? port : findFreePort(port + 1)
}

await installPackages()
await buildApp('web', 'dist/web', {}, { isUpdated: true })
const port = await findFreePort(FIRST_PORT)
const data = process.env.TAVO_DATA ?? '.tavo'
await run('node', [
  'packages/service/src/main.ts',
  '--port',
  String(port),
  '--data',
  data,
  '--web',
  'dist/web',
]).catch(() => {
  // The service has already printed the reason.
  process.exitCode = 1
})
