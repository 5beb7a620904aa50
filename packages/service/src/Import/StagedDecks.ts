import { mkdirSync, readdirSync, rmSync, statSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import type { PackageDeck, PackageSettings } from '../TavoPackage/PackageManifest.ts'
import type { PackageNote } from '../TavoPackage/PackageNote.ts'

export interface StagedMedia {
  /** Its number in the package. */
  id: number
  type: string
  width: number
  height: number
  data: Uint8Array
}

/** What the import tells of a file before its notes are taken over. */
export interface StagedSummary {
  source: 'imported_anki' | 'imported_ofc'
  /** The first is the top of the tree; each comes after the one that holds it. */
  decks: PackageDeck[]
  settings?: PackageSettings
  notesCount: number
}

const TABLES = `
  CREATE TABLE notes (id INTEGER PRIMARY KEY, note TEXT NOT NULL) STRICT;
  CREATE TABLE media (
    id INTEGER PRIMARY KEY, type TEXT NOT NULL, width INTEGER NOT NULL, height INTEGER NOT NULL, data BLOB NOT NULL
  ) STRICT;
`

/**
 * The notes and pictures of a deck file, read and converted, on their way into the service's tables. They wait in a
 * file of their own, so that the slow work is done beside the service and the rest goes on after a restart.
 */
export class StagedDecks {
  private readonly db: DatabaseSync

  constructor(path: string) {
    this.db = new DatabaseSync(path)
  }

  /** Only one thread writes and nobody reads meanwhile: a file that is cut off is thrown away. */
  static create(path: string) {
    const staged = new StagedDecks(path)
    staged.db.exec(`PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF; ${TABLES} BEGIN`)
    return staged
  }

  addNote(note: PackageNote) {
    this.db.prepare('INSERT INTO notes (note) VALUES (?)').run(JSON.stringify(note))
  }

  addMedia({ id, type, width, height, data }: StagedMedia) {
    this.db.prepare('INSERT INTO media VALUES (?, ?, ?, ?, ?)').run(id, type, width, height, data)
  }

  countNotes() {
    return Number(this.db.prepare('SELECT count(*) AS count FROM notes').get()?.count)
  }

  /** In order, after the one with this id. */
  *readNotes(after: number): Generator<{ id: number; note: PackageNote }> {
    for (const { id, note } of this.db
      .prepare('SELECT * FROM notes WHERE id > ? ORDER BY id')
      .iterate(after)) {
      yield { id: Number(id), note: JSON.parse(String(note)) }
    }
  }

  findMedia(id: number) {
    return this.db.prepare('SELECT * FROM media WHERE id = ?').get(id) as StagedMedia | undefined
  }

  close() {
    if (this.db.isTransaction) this.db.exec('COMMIT')
    this.db.close()
  }
}

/** The service's tables lie in the data folder, and staged files beside them. */
function openFolder(db: DatabaseSync) {
  const folder = join(dirname(String(db.location())), 'imports')
  mkdirSync(folder, { recursive: true })
  return folder
}

export const getStagedPath = (db: DatabaseSync, key: string) => join(openFolder(db), key)

const HOUR = 60 * 60 * 1000

/**
 * Removes what no job will ask for any more: its deck was deleted, or the service was killed before the job began. A
 * young file may belong to a request that is still being answered.
 */
export function removeLeftovers(db: DatabaseSync) {
  const folder = openFolder(db)
  const jobs = db
    .prepare(`SELECT data ->> 'key' AS key FROM jobs WHERE kind = 'import_package' AND status = 'running'`)
    .all()
  const needed = new Set(jobs.map(({ key }) => key))
  for (const name of readdirSync(folder)) {
    const path = join(folder, name)
    const isYoung = statSync(path).mtimeMs > Date.now() - HOUR
    if (!isYoung && !needed.has(name)) rmSync(path, { force: true })
  }
}
