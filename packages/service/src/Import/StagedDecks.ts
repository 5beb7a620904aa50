import { randomBytes } from 'node:crypto'
import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { getDataFolder } from '../Database/dataFolders.ts'
import { prepareOnce } from '../Database/prepareOnce.ts'
import type { SettingValues } from '../Decks/studySettings.ts'
import type { NoteSource } from '../Notes/Note.ts'
import { createPicturePath } from '../Notes/pictures.ts'
import type { PreparedNote } from '../Notes/saveNote.ts'
import { RequestError } from '../Server/RequestError.ts'
import type { PackageDeck } from '../TavoPackage/PackageManifest.ts'
import type { PackageNote } from '../TavoPackage/PackageNote.ts'

/** Pictures still go by their numbers in the package: in the attachments, and in the names of cards with masks. */
export interface StagedNote extends PreparedNote, Pick<PackageNote, 'deckId' | 'createdAt' | 'progress'> {
  source: NoteSource
  /** The pictures and sounds that it shows. */
  media: number[]
}

interface StagedMedia {
  /** The secret part of its address. */
  key: string
  type: string
  width: number
  height: number
  data: Uint8Array
}

/** The summary of a file before its notes are imported. */
export interface StagedSummary {
  source: 'imported_anki' | 'imported_ofc'
  /** The first is the top of the tree; each comes after the one that holds it. */
  decks: PackageDeck[]
  settings?: SettingValues
  notesCount: number
  /** Notes that were too long. */
  leftOutCount: number
  /** Names of pictures and sounds that cards can't show. */
  leftOutMedia: string[]
}

const MOST_NOTES = 100_000

const TABLES = `
  CREATE TABLE notes (id INTEGER PRIMARY KEY, note TEXT NOT NULL) STRICT;
  CREATE TABLE media (
    id INTEGER PRIMARY KEY, key TEXT NOT NULL, type TEXT NOT NULL, width INTEGER NOT NULL, height INTEGER NOT NULL, data BLOB NOT NULL
  ) STRICT;
`

/**
 * The notes and pictures of a deck file, read and converted, on their way into the service's tables. They wait in a
 * file of their own, so that the slow work is done beside the service and the rest goes on after a restart.
 */
export class StagedDecks {
  private readonly db: DatabaseSync
  leftOutCount = 0
  readonly leftOutMedia = new Set<string>()

  constructor(path: string) {
    this.db = new DatabaseSync(path)
  }

  /** Written without protection from a crash: a half-written file is thrown away. */
  static create(path: string) {
    // A killed service may have left half a file.
    rmSync(path, { force: true })
    const staged = new StagedDecks(path)
    staged.db.exec(`PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF; ${TABLES} BEGIN`)
    return staged
  }

  addNote(note: StagedNote) {
    const insert = prepareOnce(this.db, 'INSERT INTO notes (note) VALUES (?)')
    if (Number(insert.run(JSON.stringify(note)).lastInsertRowid) <= MOST_NOTES) return
    throw new RequestError(
      422,
      `This file has more than ${MOST_NOTES} cards`,
      'Please export its decks one by one and import those.',
    )
  }

  /** Returns its number: that of the package, or a new one. */
  addMedia({ type, width, height, data }: Omit<StagedMedia, 'key'>, id: number | null = null) {
    const key = randomBytes(16).toString('hex')
    const insert = prepareOnce(this.db, 'INSERT INTO media VALUES (?, ?, ?, ?, ?, ?)')
    return Number(insert.run(id, key, type, width, height, data).lastInsertRowid)
  }

  /** The address that a picture or sound will have. */
  findPath(id: number) {
    const media = prepareOnce(this.db, 'SELECT key, type FROM media WHERE id = ?').get(id)
    return media && createPicturePath({ key: String(media.key), type: String(media.type) })
  }

  /** What the summary says of the notes. */
  countNotes() {
    const row = this.db.prepare('SELECT count(*) AS count FROM notes').get()
    return {
      notesCount: Number(row?.count),
      leftOutCount: this.leftOutCount,
      leftOutMedia: [...this.leftOutMedia],
    }
  }

  /** The notes after the one with this id, in order. */
  *readNotes(after: number): Generator<{ id: number; note: StagedNote }> {
    for (const { id, note } of this.db
      .prepare('SELECT * FROM notes WHERE id > ? ORDER BY id')
      .iterate(after)) {
      yield { id: Number(id), note: JSON.parse(String(note)) }
    }
  }

  findKey(id: number) {
    return String(prepareOnce(this.db, 'SELECT key FROM media WHERE id = ?').get(id)?.key)
  }

  loadMedia(id: number) {
    return this.db.prepare('SELECT * FROM media WHERE id = ?').get(id) as StagedMedia | undefined
  }

  close() {
    if (this.db.isTransaction) this.db.exec('COMMIT')
    this.db.close()
  }
}

export const getStagedPath = (db: DatabaseSync, key: string) => join(getDataFolder(db), 'imports', key)
