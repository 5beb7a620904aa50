import type { DatabaseSync } from 'node:sqlite'
import { type CardLabel, describeContent } from '../Cards/CardRecord.ts'
import { fromCardKey } from '../Cards/listCards.ts'
import type { NoteContent } from '../Cards/NoteContent.ts'
import type { Row } from '../Database/tables.ts'
import type { ProgressState } from '../Scheduler/Scheduler.ts'
import { type NoteRow, parseContent } from './Note.ts'
import { loadPictures } from './pictures.ts'

type ProgressRow = Row<'card_progresses', 'note_id' | 'status' | 'state' | 'next_review_at'> &
  Row<'cards', 'key'>

/** A note shows the state of its least known card. */
const STATE_ORDER: readonly ProgressState[] = ['study_again', 'learning', 'new', 'graduated', 'got_it']

/** The notes with these ids, in this order, as lists show them to the user. */
export function loadNoteRecords(
  db: DatabaseSync,
  userId: number,
  noteIds: readonly number[],
  origin: string,
) {
  const ids = JSON.stringify(noteIds)
  const rows = db
    .prepare(`
      SELECT notes.*, decks.root_id
      FROM json_each(?) AS ids CROSS JOIN notes ON notes.id = ids.value JOIN decks ON decks.id = notes.deck_id
      ORDER BY ids.key`)
    .all(ids) as (NoteRow & Row<'decks', 'root_id'>)[]
  const progress = db
    .prepare(`
      SELECT card_progresses.note_id, cards.key, status, state, next_review_at
      FROM json_each(?) AS ids
        CROSS JOIN card_progresses ON card_progresses.note_id = ids.value AND card_progresses.user_id = ?
        JOIN cards ON cards.id = card_progresses.card_id
      WHERE status <> 'removed'`)
    .all(ids, userId) as ProgressRow[]
  const progressByNote = Map.groupBy(progress, row => row.note_id)
  const contents = new Map(rows.map(row => [row.id, parseContent(row)]))
  const pictures = loadPictures(db, [...contents.values()], origin)

  return rows.flatMap(row => {
    const content = contents.get(row.id)
    if (!content) return []
    const cards = progressByNote.get(row.id) ?? []
    const dates = cards.flatMap(({ next_review_at }) => next_review_at ?? [])
    return {
      id: String(row.id),
      front: { preview: row.front_preview },
      back: { preview: row.back_preview },
      ...describeContent(content, pictures),
      nextReviewAt: dates.length ? Math.min(...dates) : null,
      label: createLabel(content, cards),
      numberOfCards: cards.length,
      learningState: STATE_ORDER.find(state => cards.some(card => card.state === state)) ?? null,
      isFrozen: cards.some(({ status }) => status === 'frozen'),
      rootDeckId: row.root_id,
      source: row.source,
    }
  })
}

/** As on the note's cards. Reverse mode also stays on when the user has deleted one of its two cards. */
function createLabel({ isReversed }: NoteContent, cards: readonly ProgressRow[]): CardLabel {
  const types = new Set(cards.map(({ key }) => fromCardKey(key).type))
  if (types.has('cloze')) return { type: 'cloze' }
  return { type: isReversed && !types.has('mask') ? 'reversed' : null }
}
