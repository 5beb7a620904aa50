import type { DatabaseSync } from 'node:sqlite'
import { setImmediate } from 'node:timers/promises'
import { createCardId, describeCard, describeContent, type SpeechOptions } from '../Cards/CardRecord.ts'
import { limitText } from '../Cards/limitText.ts'
import { fromCardKey } from '../Cards/listCards.ts'
import type { Row } from '../Database/tables.ts'
import { findNote, type NoteRow, parseContent } from '../Notes/Note.ts'
import { loadPictures } from '../Notes/pictures.ts'
import { answerInParts } from '../Server/answerInParts.ts'
import { readOptionalNumber } from '../Server/readQuery.ts'
import type { ServiceContext } from '../Server/ServiceContext.ts'

export interface Page {
  offset: number
  limit: number
}

const LARGEST_PAGE = 250

export function readPage(c: ServiceContext): Page {
  const [offset, limit] = [
    readOptionalNumber(c, 'offset') ?? 0,
    readOptionalNumber(c, 'limit') ?? LARGEST_PAGE,
  ]
  return { offset: Math.max(0, offset), limit: Math.min(LARGEST_PAGE, Math.max(0, limit)) }
}

/** Reversed cards only repeat the others, so a preview leaves them out. */
const IS_SHOWN = `cards.key <> 'reversed'`

const FROM_DECKS = `
  FROM notes JOIN cards ON cards.note_id = notes.id AND ${IS_SHOWN}
  WHERE notes.deck_id IN (SELECT value FROM json_each(?))`

/** The number of notes and cards in a preview. */
export function countNotesAndCards(db: DatabaseSync, deckIds: readonly number[]) {
  const row = db
    .prepare(`SELECT count(DISTINCT notes.id) AS notes, count(*) AS cards ${FROM_DECKS}`)
    .get(JSON.stringify(deckIds))
  return { notesCount: Number(row?.notes), cardsCount: Number(row?.cards) }
}

/** Characters. Other requests are answered after each longer note. */
const LONG_NOTE = 100_000

export async function loadExampleNotes(
  db: DatabaseSync,
  deckIds: readonly number[],
  { offset, limit }: Page,
) {
  const page = db
    .prepare(`
      SELECT notes.id, count(*) AS cards_count, min(cards.key) AS first_key ${FROM_DECKS}
      GROUP BY notes.id ORDER BY notes.created_at, notes.id LIMIT ? OFFSET ?`)
    .all(JSON.stringify(deckIds), limit, offset)
  const examples = []
  for (const { id, cards_count, first_key } of page) {
    const note = findNote(db, Number(id))
    if (!note) continue
    const { hasImage, hasAudio } = describeContent(parseContent(note), new Map())
    examples.push({
      id: String(id),
      front: { preview: note.front_preview },
      back: { preview: note.back_preview },
      hasImage,
      hasAudio,
      label: { type: fromCardKey(String(first_key)).type === 'cloze' ? 'cloze' : null },
      numberOfCards: Number(cards_count),
    })
    if (note.fields.length > LONG_NOTE) await setImmediate()
  }
  return examples
}

type ExampleRow = NoteRow & Row<'cards', 'key'> & { card_id: number }

/** A page of cards, as many as one answer has room for. Each is made when it is written. */
export function answerExampleCards(
  c: ServiceContext,
  deckIds: readonly number[],
  languages: Pick<SpeechOptions, 'frontLanguage' | 'backLanguage'>,
) {
  const { db, origin, userId } = c.var
  const { offset, limit } = readPage(c)
  const page = db
    .prepare(`
      SELECT cards.id ${FROM_DECKS} ORDER BY notes.created_at, notes.id, cards.position LIMIT ? OFFSET ?`)
    .all(JSON.stringify(deckIds), limit, offset)
  const cardIds = limitText(
    db,
    page.map(({ id }) => Number(id)),
  )
  const findCard = db.prepare(`
    SELECT notes.*, cards.id AS card_id, cards.key FROM cards JOIN notes ON notes.id = cards.note_id
    WHERE cards.id = ?`)
  return answerInParts(
    c,
    cardIds.values().flatMap(id => {
      const row = findCard.get(id) as ExampleRow | undefined
      return row ? [createExampleCard(row, { ...languages, db, origin, userId })] : []
    }),
  )
}

function createExampleCard(row: ExampleRow, speech: SpeechOptions) {
  const content = parseContent(row)
  const kind = fromCardKey(row.key)
  const pictures = loadPictures(speech.db, [content], speech.origin)
  const { front, back, hasImage, hasAudio, textToSpeechMap } = describeCard(content, kind, pictures, speech)
  return {
    id: createCardId(row.card_id, kind),
    deckId: row.deck_id,
    front: { rawHtml: front.rawHtml, preview: front.preview },
    back: { rawHtml: back.rawHtml, preview: back.preview },
    hasImage,
    hasAudio,
    textToSpeechMap,
  }
}
