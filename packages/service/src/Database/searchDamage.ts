import { DatabaseSync } from 'node:sqlite'
import { checkIsDamaged, describeDamage } from './damage.ts'

/**
 * A program that runs beside the first requests, since it reads the whole database. Damage often shows only in the parts
 * that the next note is written to.
 */
const [path = ''] = process.argv.slice(2)

function checkIsWhole() {
  try {
    const db = new DatabaseSync(path, { readOnly: true })
    return db.prepare('PRAGMA quick_check(1)').get()?.quick_check === 'ok'
  } catch (error) {
    if (checkIsDamaged(error)) return false
    throw error
  }
}

if (!checkIsWhole()) console.error(describeDamage(path))
