import { spawnSync } from 'node:child_process'
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { getDatabasePath, openDatabase } from './openDatabase.ts'

test('the owner hears of a damaged database, also of parts that only a later request would come to', () => {
  const folder = mkdtempSync(join(tmpdir(), 'tavo-damage-'))
  const path = getDatabasePath(folder)
  const run = (program: string, ...options: string[]) =>
    spawnSync(process.execPath, [join(__dirname, program), ...options], { encoding: 'utf8' }).stderr
  openDatabase(folder).close()
  expect(run('searchDamage.ts', path)).toBe('')

  const content = readFileSync(path)
  writeFileSync(path, content.fill(1, content.length / 2))
  expect(run('searchDamage.ts', path)).toContain('is damaged')
  writeFileSync(path, content.fill(1))
  expect(run('../main.ts', '--port', '0', '--data', folder)).toMatch(/^The database .* is damaged/)
  rmSync(folder, { recursive: true })
})
