import { statfsSync } from 'node:fs'
import { dirname } from 'node:path'
import type { DatabaseSync } from 'node:sqlite'
import { diskFull } from '../Server/RequestError.ts'

const KEPT_FREE = 1024 ** 3

/** Refuses files and copies of decks while the disk is nearly full: notes and grades can then still be saved. */
export function checkDiskRoom(db: DatabaseSync) {
  const { bavail, bsize } = statfsSync(dirname(String(db.location())))
  if (bavail * bsize < KEPT_FREE) throw diskFull()
}
