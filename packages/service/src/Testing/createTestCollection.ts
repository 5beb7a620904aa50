import { readFileSync, rmSync } from 'node:fs'
import { DatabaseSync } from 'node:sqlite'
import { zstdCompressSync } from 'node:zlib'
import { createTestZip } from './createTestZip.ts'

export interface TestNoteType {
  isCloze?: boolean
  fields: string[]
  templates: [question: string, answer: string][]
  css?: string
}

interface TestCard {
  deck?: string
  type?: number
  queue?: number
  due?: number
  ivl?: number
  factor?: number
  reps?: number
}

export interface TestCollection {
  types: TestNoteType[]
  /** With one card for each template, unless the cards are named. */
  notes: { type?: number; fields: string[]; tags?: string; cards?: TestCard[] }[]
  media?: Record<string, Uint8Array>
  createdAt?: number
}

export const BASIC: TestNoteType = {
  fields: ['Front', 'Back'],
  templates: [['{{Front}}', '{{FrontSide}}\n\n<hr id=answer>\n\n{{Back}}']],
}

/** A deck package in its older form, or in the newest, which has tables instead of lists and is packed twice. */
export async function createTestCollection(collection: TestCollection, workPath: string, isNewest = false) {
  const database = createDatabase(collection, workPath, isNewest)
  const media = Object.entries(collection.media ?? {})
  if (!isNewest) {
    return createTestZip({
      'collection.anki2': database,
      media: JSON.stringify(Object.fromEntries(media.map(([name], index) => [index, name]))),
      ...Object.fromEntries(media.map(([, data], index) => [index, data])),
    })
  }
  const list = media.map(([name, data]) =>
    encodeBytes(1, [encodeBytes(1, name), encodeNumber(2, data.length)]),
  )
  return createTestZip({
    meta: encodeNumber(1, 3),
    'collection.anki2': 'Please update to the newest version',
    'collection.anki21b': zstdCompressSync(database),
    media: zstdCompressSync(Buffer.concat(list)),
    ...Object.fromEntries(media.map(([, data], index) => [index, zstdCompressSync(data)])),
  })
}

function createDatabase(collection: TestCollection, path: string, isNewest: boolean) {
  const { types, notes, createdAt = 1_700_000_000 } = collection
  rmSync(path, { force: true })
  const db = new DatabaseSync(path)
  db.exec(`
    CREATE TABLE col (id INTEGER PRIMARY KEY, crt INTEGER, models TEXT, decks TEXT);
    CREATE TABLE notes (id INTEGER PRIMARY KEY, mid INTEGER, tags TEXT, flds TEXT);
    CREATE TABLE cards (id INTEGER PRIMARY KEY, nid INTEGER, did INTEGER, ord INTEGER, type INTEGER, queue INTEGER,
      due INTEGER, ivl INTEGER, factor INTEGER, reps INTEGER, odue INTEGER, odid INTEGER);
    BEGIN`)
  const names = [
    'Default',
    ...new Set(notes.flatMap(({ cards = [] }) => cards.flatMap(({ deck }) => deck ?? []))),
  ]
  const addNote = db.prepare('INSERT INTO notes VALUES (?, ?, ?, ?)')
  const addCard = db.prepare('INSERT INTO cards VALUES (NULL, ?, ?, ?, ?, ?, ?, ?, ?, ?, 0, 0)')
  for (const [index, { type = 0, fields, tags = '', cards }] of notes.entries()) {
    addNote.run(index + 1, type + 1, tags, fields.join('\x1f'))
    const all = cards ?? types[type]?.templates.map((): TestCard => ({})) ?? []
    for (const [number, card] of all.entries()) {
      const { deck = 'Default', type: kind = 0, queue = kind, due = 0, ivl = 0, factor = 0, reps = 0 } = card
      addCard.run(index + 1, names.indexOf(deck) + 1, number, kind, queue, due, ivl, factor, reps)
    }
  }
  const addCollection = db.prepare('INSERT INTO col VALUES (1, ?, ?, ?)')
  if (isNewest) {
    addCollection.run(createdAt, '', '')
    addTables(db, types, names)
  } else {
    const decks = names.map((name, index) => [index + 1, { id: index + 1, name }])
    addCollection.run(
      createdAt,
      JSON.stringify(createModels(types)),
      JSON.stringify(Object.fromEntries(decks)),
    )
  }
  db.exec('COMMIT')
  db.close()
  const content = readFileSync(path)
  rmSync(path)
  // In the newest form, names are sorted by a rule that only the program behind it has.
  return Buffer.from(content.toString('latin1').replaceAll('COLLATE BINARY ', 'COLLATE unicase'), 'latin1')
}

const createModels = (types: readonly TestNoteType[]) =>
  Object.fromEntries(
    types.map(({ isCloze, fields, templates, css = '' }, index) => [
      index + 1,
      {
        type: isCloze ? 1 : 0,
        css,
        flds: fields.map((name, ord) => ({ name, ord })),
        tmpls: templates.map(([qfmt, afmt], ord) => ({ ord, qfmt, afmt })),
      },
    ]),
  )

function addTables(db: DatabaseSync, types: readonly TestNoteType[], names: readonly string[]) {
  db.exec(`
    CREATE TABLE decks (id INTEGER PRIMARY KEY, name TEXT NOT NULL COLLATE BINARY );
    CREATE TABLE notetypes (id INTEGER PRIMARY KEY, name TEXT NOT NULL COLLATE BINARY , config BLOB);
    CREATE TABLE fields (
      ntid INTEGER, ord INTEGER, name TEXT NOT NULL COLLATE BINARY , PRIMARY KEY (ntid, ord)) WITHOUT ROWID;
    CREATE TABLE templates (
      ntid INTEGER, ord INTEGER, name TEXT NOT NULL COLLATE BINARY , config BLOB, PRIMARY KEY (ntid, ord)) WITHOUT ROWID;
    CREATE UNIQUE INDEX decks_by_name ON decks (name);
    CREATE UNIQUE INDEX fields_by_name ON fields (name, ntid);
    CREATE UNIQUE INDEX templates_by_name ON templates (name, ntid)`)
  for (const [index, name] of names.entries()) {
    db.prepare('INSERT INTO decks VALUES (?, ?)').run(index + 1, name.replaceAll('::', '\x1f'))
  }
  for (const [index, { isCloze, fields, templates, css = '' }] of types.entries()) {
    const config = Buffer.concat([encodeNumber(1, isCloze ? 1 : 0), encodeBytes(3, css)])
    db.prepare('INSERT INTO notetypes VALUES (?, ?, ?)').run(index + 1, `Type ${index}`, config)
    fields.forEach((name, ord) => {
      db.prepare('INSERT INTO fields VALUES (?, ?, ?)').run(index + 1, ord, name)
    })
    templates.forEach(([question, answer], ord) => {
      const template = Buffer.concat([encodeBytes(1, question), encodeBytes(2, answer)])
      db.prepare('INSERT INTO templates VALUES (?, ?, ?, ?)').run(index + 1, ord, `Card ${ord}`, template)
    })
  }
}

const encodeVarint = (value: number): number[] =>
  value < 128 ? [value] : [(value % 128) + 128, ...encodeVarint(Math.floor(value / 128))]

const encodeNumber = (field: number, value: number) =>
  Buffer.from([...encodeVarint(field * 8), ...encodeVarint(value)])

function encodeBytes(field: number, value: string | Buffer[]) {
  const bytes = typeof value === 'string' ? Buffer.from(value) : Buffer.concat(value)
  return Buffer.concat([Buffer.from([...encodeVarint(field * 8 + 2), ...encodeVarint(bytes.length)]), bytes])
}
