import { copyFileSync } from 'node:fs'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { setTimeout } from 'node:timers/promises'
import { startTestService } from '../Testing/startTestService.ts'
import { getDatabasePath } from './openDatabase.ts'

test('what people do is soon on the disk for good, while the service runs on', async () => {
  const service = await startTestService()
  await service.signUpGuest()
  const copy = join(service.dataFolder, 'copy.sqlite')
  const countUsersOnDisk = () => {
    copyFileSync(getDatabasePath(service.dataFolder), copy)
    const db = new DatabaseSync(copy)
    try {
      return db.prepare('SELECT count(*) AS count FROM users').get()?.count
    } catch {
      // Copied in the middle of a write.
      return 0
    } finally {
      db.close()
    }
  }
  while (countUsersOnDisk() !== 1) await setTimeout(50)
  await service.close()
})
