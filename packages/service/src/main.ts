import { join } from 'node:path'
import { parseArgs } from 'node:util'
import { readIdentityIssuers } from './Accounts/readIdentityIssuers.ts'
import { DataFolderInUse } from './Database/DataFolderLock.ts'
import { DiskTooFull } from './Database/openDatabase.ts'
import { readModelSettings } from './Generation/Model/readModelSettings.ts'
import { openLauncher } from './Import/runStaging.ts'
import { readMailSettings } from './Mail/readMailSettings.ts'
import { createService } from './Server/createService.ts'
import { getLocalAddress } from './Server/getLocalAddress.ts'
import { DEFAULT_SETTINGS } from './Server/ServiceSettings.ts'

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4000' },
    data: { type: 'string', default: '.tavo' },
    web: { type: 'string' },
  },
})

const host = process.env.TAVO_HOST || DEFAULT_SETTINGS.host
const photosKey = process.env.TAVO_UNSPLASH_KEY
function startService(settings: Parameters<typeof createService>[0]) {
  try {
    return createService(settings)
  } catch (error) {
    if (!(error instanceof DataFolderInUse || error instanceof DiskTooFull)) throw error
    console.error(error.message)
    process.exit(1)
  }
}

// While this process is still small: at the first import, everybody would wait for it.
openLauncher()
const service = startService({
  dataFolder: values.data,
  host,
  webFolder: values.web,
  identityIssuers: readIdentityIssuers(process.env),
  address: process.env.TAVO_ADDRESS,
  appleTeam: process.env.TAVO_APPLE_TEAM,
  androidCertificates: process.env.TAVO_ANDROID_CERTIFICATES?.split(/[\s,]+/),
  adminToken: process.env.TAVO_ADMIN_TOKEN,
  pictureSource: photosKey ? { address: 'https://api.unsplash.com', key: photosKey } : undefined,
  model: readModelSettings(process.env),
  publishesAtOnce: process.env.TAVO_PUBLISH_AT_ONCE === '1',
  stockFolder: join(import.meta.dirname, '../library'),
  mail: readMailSettings(process.env),
})
// A closed terminal no longer takes messages, and the next one would end the service.
for (const output of [process.stdout, process.stderr]) output.on('error', () => undefined)
const port = await service.listen(Number(values.port))
console.log(`Tavo is ready at ${getLocalAddress(host, port)}`)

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
