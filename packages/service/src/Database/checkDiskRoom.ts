import { statfsSync } from 'node:fs'
import { dirname } from 'node:path'
import type { DatabaseSync } from 'node:sqlite'
import { diskFull } from '../Server/RequestError.ts'
import { removeLeftovers } from './removeLeftovers.ts'

const KEPT_FREE = 1024 ** 3

function checkHasRoom(db: DatabaseSync) {
  const { bavail, bsize } = statfsSync(dirname(String(db.location())))
  return bavail * bsize >= KEPT_FREE
}

/** Refuses files and copies of decks while the disk is nearly full: notes and grades can then still be saved. */
export function checkDiskRoom(db: DatabaseSync) {
  if (checkHasRoom(db)) return
  removeLeftovers(db)
  if (!checkHasRoom(db)) throw diskFull()
}
