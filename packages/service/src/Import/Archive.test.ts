import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createTestZip } from '../Testing/createTestZip.ts'
import { Archive } from './Archive.ts'

const MB = 1024 * 1024
const ENTRY = 'PK\x01\x02'
const SIZE = 24

test('files that unfold to more than the zip says end with its limit', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavo-archive-'))
  const path = join(folder, 'bomb.zip')
  const names = ['1.mp3', '2.mp3', '3.mp3']
  const zip = await createTestZip(Object.fromEntries(names.map(name => [name, new Uint8Array(MB)])))
  for (let entry = zip.indexOf(ENTRY); entry !== -1; entry = zip.indexOf(ENTRY, entry + 1)) {
    zip.writeUInt32LE(1, entry + SIZE)
  }
  writeFileSync(path, zip)

  const archive = await Archive.open(path, 2 * MB)
  const read = (name: string) => archive.read(name, { limit: MB })
  expect([(await read('1.mp3')).length, (await read('2.mp3')).length]).toEqual([MB, MB])
  await expect(read('3.mp3')).rejects.toThrow('The file is too big')
  archive.close()
  rmSync(folder, { recursive: true })
})
