import { join } from 'node:path'
import { openLauncher } from './Import/runStaging.ts'
import { createService } from './Server/createService.ts'
import { getLocalAddress, listOuterAddresses } from './Server/getLocalAddress.ts'
import { refuseStart, StartError } from './Server/StartError.ts'
import { settings, webFolder } from './settings.ts'

const FIRST_PORT = 4000

function startService() {
  try {
    return createService({ ...settings, webFolder, stockFolder: join(import.meta.dirname, '../library') })
  } catch (error) {
    return refuseStart(error)
  }
}

async function listen(port = settings.port ?? FIRST_PORT): Promise<number> {
  try {
    return await service.listen(port)
  } catch (error) {
    // A proxy looks for the service at the port that was set.
    if (settings.port !== undefined) throw new StartError(`PORT must be free for Tavo, which ${port} is not`)
    if (Object(error).code !== 'EADDRINUSE') throw error
    return listen(port + 1)
  }
}

// While this process is still small: at the first import, everybody would wait for it.
openLauncher()
const service = startService()
// A closed terminal no longer takes messages, and the next one would end the service.
for (const output of [process.stdout, process.stderr]) output.on('error', () => undefined)
const port = await listen().catch(refuseStart)
console.log(`Tavo is ready at ${getLocalAddress(settings.host, port)}`)
const outerAddresses = listOuterAddresses(settings.host, port)
if (outerAddresses.length) console.log(`Other devices reach it at ${outerAddresses.join(' or ')}`)

let isStopping = false
function stop() {
  if (isStopping) return
  isStopping = true
  service.close().then(() => process.exit(0))
}
// It may come twice: from a supervisor that signals all processes, and from "npm start", which passes it on.
process.on('SIGTERM', stop)
// Pressed again, Ctrl+C ends the service at once.
process.once('SIGINT', stop)
