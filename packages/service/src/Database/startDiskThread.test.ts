import { statSync } from 'node:fs'
import { setTimeout } from 'node:timers/promises'
import { startTestService } from '../Testing/startTestService.ts'
import { getDatabasePath } from './openDatabase.ts'

test('a large change soon leaves the log for its place, while the service runs on', async () => {
  const service = await startTestService()
  const readSize = () => statSync(getDatabasePath(service.dataFolder)).size
  const before = readSize()
  service.db.exec('CREATE TABLE large AS SELECT randomblob(8000000) AS data')
  while (readSize() < before + 8_000_000) await setTimeout(50)
  await service.close()
})
