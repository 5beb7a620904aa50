import { mkdtempSync, readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { gunzipSync } from 'node:zlib'
import { askPeople } from './Testing/OlderData/askPeople.ts'
import { startTestService } from './Testing/startTestService.ts'

const FOLDER = join(__dirname, 'Testing/OlderData')
const months = readdirSync(FOLDER).flatMap(name => name.match(/(.+)\.json$/)?.[1] ?? [])

test.each(months)('what people had made by %s is found, opened and counted as before', async month => {
  const read = (ending: string) => readFileSync(join(FOLDER, `${month}.${ending}`))
  const stored = JSON.parse(read('json').toString())
  const dataFolder = mkdtempSync(join(tmpdir(), 'tavo-older-'))
  const path = join(dataFolder, 'service.sqlite')
  writeFileSync(path, gunzipSync(read('sqlite.gz')))
  const db = new DatabaseSync(path)
  // Any version may change the rules for searches, and has to make these texts anew.
  db.exec(`UPDATE notes SET search_text = ''`)
  db.close()

  const service = await startTestService({ dataFolder })
  const answered = await askPeople(service, stored).finally(service.close)
  expect(answered).toMatchObject(stored)
})
