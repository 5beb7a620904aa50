import { DatabaseSync } from 'node:sqlite'
import { array, create, type Infer, record, string, unknown } from 'superstruct'
import { damaged } from '../Archive.ts'
import { getMessages, getNumber, getText, readProtobuf } from './readProtobuf.ts'
import { readStyles, type StyleRule } from './selectStyles.ts'
import { parseTemplate, type Template } from './Template.ts'

export interface CardTemplate {
  question: Template
  /** Shown above the line of the answer. Most templates repeat the question there, and some add to it. */
  heading: Template
  answer: Template
}

/** The names of a note's fields, and how its cards are made of them. */
export interface NoteType {
  isCloze: boolean
  fields: string[]
  /** By the number of the card. */
  templates: ReadonlyMap<number, CardTemplate>
  styles: readonly StyleRule[]
}

export interface CollectionCard {
  /** The number of its template. For a cloze, one less than the cloze's number. */
  number: number
  deckId: number
  /** 0 new, 1 learning, 2 review, 3 learning again. */
  type: number
  /** -1 when it is suspended. */
  queue: number
  /** A day of the collection, or unix seconds for a card that comes back today. */
  due: number
  /** Days, or seconds when it is negative. */
  interval: number
  /** Per mille; 0 where another algorithm was used. */
  ease: number
  reviews: number
}

export interface CollectionNote {
  typeId: number
  fields: string[]
  cards: CollectionCard[]
}

const RowSchema = record(string(), unknown())
type Row = Infer<typeof RowSchema>

/** Between the fields of a note and, in newer collections, between the levels of a deck's name. */
const SEPARATOR = '\x1f'
const OLD_LEVEL_SEPARATOR = '::'
const CLOZE_KIND = 1

/**
 * Tables that are calculated when they are read. Real packages hold plain ones: a calculated one can keep SQLite busy
 * for ever, so that not even the end of its thread stops it.
 */
const FIND_CALCULATED = `
  SELECT 1 FROM sqlite_schema AS item, pragma_table_xinfo(item.name) AS field
  WHERE item.name COLLATE NOCASE IN ('col', 'notes', 'cards', 'decks', 'notetypes', 'fields', 'templates')
    AND (item.type = 'view' OR field.hidden IN (2, 3))`

/**
 * Newer collections sort names by a rule that only their own program has, and SQLite reads no table with an unknown
 * rule. Names are not searched here, so a plain rule will do.
 */
const REPLACE_COLLATION = `
  PRAGMA writable_schema = ON;
  UPDATE sqlite_schema SET sql = replace(sql, 'unicase', 'BINARY');
  PRAGMA writable_schema = RESET`

/** The database in a deck package, in each of the forms that it has had. */
export class CollectionDatabase {
  private readonly db: DatabaseSync
  private readonly hasTables: boolean
  /** Unix seconds of the day from which due days are counted. */
  readonly createdAt: number

  constructor(path: string) {
    this.db = new DatabaseSync(path, { defensive: false })
    // The file comes from a stranger: its tables must not run anything.
    this.db.exec('PRAGMA trusted_schema = OFF; PRAGMA cell_size_check = ON')
    if (this.db.prepare(FIND_CALCULATED).get()) {
      this.db.close()
      throw damaged()
    }
    this.db.exec(REPLACE_COLLATION)
    this.db.enableDefensive(true)
    this.hasTables =
      this.db.prepare(`SELECT 1 FROM sqlite_schema WHERE name = 'notetypes'`).get() !== undefined
    this.createdAt = Number(this.db.prepare('SELECT crt FROM col').get()?.crt)
  }

  /** The levels of each deck's name by its id. */
  readDeckNames(): ReadonlyMap<number, string[]> {
    const rows: Row[] = this.hasTables
      ? this.db.prepare('SELECT id, name FROM decks').all()
      : Object.values(this.readSetting('decks'))
    return new Map(
      rows.map(({ id, name }) => [
        Number(id),
        String(name).replaceAll(OLD_LEVEL_SEPARATOR, SEPARATOR).split(SEPARATOR),
      ]),
    )
  }

  readNoteTypes(): ReadonlyMap<number, NoteType> {
    return this.hasTables ? this.readTypesFromTables() : this.readTypesFromSetting()
  }

  /** Notes that have no card are left out, as no deck shows them. */
  *readNotes(): Generator<CollectionNote> {
    const rows = this.db
      .prepare(`
        SELECT notes.id AS note, notes.mid, notes.flds, cards.ord, cards.did, cards.odid, cards.type, cards.queue,
          cards.due, cards.odue, cards.ivl, cards.factor, cards.reps
        FROM notes JOIN cards ON cards.nid = notes.id ORDER BY notes.id, cards.ord`)
      .iterate()
    let id: unknown
    let note: CollectionNote | undefined
    for (const row of rows) {
      if (!note || row.note !== id) {
        if (note) yield note
        id = row.note
        note = { typeId: Number(row.mid), fields: String(row.flds).split(SEPARATOR), cards: [] }
      }
      note.cards.push(toCard(row))
    }
    if (note) yield note
  }

  close() {
    this.db.close()
  }

  private readSetting(name: 'decks' | 'models') {
    const value = this.db.prepare(`SELECT ${name} AS value FROM col`).get()?.value
    return create(JSON.parse(String(value)), record(string(), RowSchema))
  }

  private readTypesFromSetting() {
    const types = new Map<number, NoteType>()
    for (const [id, type] of Object.entries(this.readSetting('models'))) {
      const fields = sortByNumber(type.flds).map(field => String(field.name))
      const templates = sortByNumber(type.tmpls).map(({ ord, qfmt, afmt }): [number, CardTemplate] => [
        Number(ord),
        createTemplate(String(qfmt), String(afmt)),
      ])
      const isCloze = Number(type.type) === CLOZE_KIND
      const styles = readStyles(String(type.css ?? ''))
      types.set(Number(id), { isCloze, fields, templates: new Map(templates), styles })
    }
    return types
  }

  private readTypesFromTables() {
    const types = new Map<number, NoteType>()
    const listFields = this.db.prepare('SELECT name FROM fields WHERE ntid = ? ORDER BY ord')
    const listTemplates = this.db.prepare('SELECT ord, config FROM templates WHERE ntid = ? ORDER BY ord')
    for (const { id, config } of this.db.prepare('SELECT id, config FROM notetypes').all()) {
      const typeConfig = readConfig(config)
      const templates = listTemplates.all(Number(id)).map((row): [number, CardTemplate] => {
        const template = readConfig(row.config)
        return [Number(row.ord), createTemplate(getText(template, 1), getText(template, 2))]
      })
      types.set(Number(id), {
        isCloze: getNumber(typeConfig, 1) === CLOZE_KIND,
        fields: listFields.all(Number(id)).map(({ name }) => String(name)),
        templates: new Map(templates),
        styles: readStyles(getText(typeConfig, 3)),
      })
    }
    return types
  }
}

const COMMENT = /<!--[\s\S]*?-->/g
const ANSWER_RULE = /<hr\b[^>]*\bid\s*=\s*["']?answer["']?[^>]*>/i

const RULE = /<hr\b[^>]*>/i
const dropTags = (template: string) => template.replace(/<[^<>]*>|\s/g, '')

/** What stands above the line of the answer, and what stands below. */
function splitAnswer(question: string, answer: string) {
  if (ANSWER_RULE.test(answer)) return answer.split(ANSWER_RULE)
  // Some templates copy the question instead of naming it, and draw a line of their own.
  const parts = answer.split(RULE)
  return dropTags(parts[0] ?? '') === dropTags(question) ? parts : [answer]
}

function createTemplate(question: string, answer: string): CardTemplate {
  const shownQuestion = question.replace(COMMENT, '')
  const shownAnswer = answer.replace(COMMENT, '')
  const [heading = '', ...parts] = splitAnswer(shownQuestion, shownAnswer)
  return {
    question: parseTemplate(shownQuestion),
    heading: parseTemplate(parts.length ? `<div>${heading}</div>` : ''),
    answer: parseTemplate(parts.length ? parts.join('<hr>') : shownAnswer),
  }
}

const readConfig = (config: unknown) => readProtobuf(config instanceof Uint8Array ? config : new Uint8Array())

const sortByNumber = (rows: unknown) =>
  create(rows, array(RowSchema)).toSorted((a: Row, b: Row) => Number(a.ord) - Number(b.ord))

/** A card that a special study session has borrowed goes back to its own deck and date. */
function toCard(row: Row): CollectionCard {
  const isBorrowed = Number(row.odid) !== 0
  return {
    number: Number(row.ord),
    deckId: Number(isBorrowed ? row.odid : row.did),
    type: Number(row.type),
    queue: Number(row.queue),
    due: Number(isBorrowed && row.odue ? row.odue : row.due),
    interval: Number(row.ivl),
    ease: Number(row.factor),
    reviews: Number(row.reps),
  }
}

/** The media files in the newest form, in the order in which they are numbered. */
export const readMediaList = (list: Uint8Array) =>
  getMessages(readProtobuf(list), 1).map(entry => ({ name: getText(entry, 1), size: getNumber(entry, 2) }))
