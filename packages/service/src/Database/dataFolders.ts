import { dirname } from 'node:path'
import type { DatabaseSync } from 'node:sqlite'

const folders = new WeakMap<DatabaseSync, string>()

export const setDataFolder = (db: DatabaseSync, folder: string) => folders.set(db, folder)

/**
 * The folder with the service's other files. The database itself may lie on another disk, among files of other programs,
 * with a link in its place.
 */
export const getDataFolder = (db: DatabaseSync) => folders.get(db) ?? dirname(String(db.location()))
