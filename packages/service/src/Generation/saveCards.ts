import type { DatabaseSync } from 'node:sqlite'
import { countCreatedCards } from '../Accounts/users.ts'
import { BACK_FIELD, FRONT_FIELD } from '../Cards/NoteContent.ts'
import { toMarkup } from '../Cards/toMarkup.ts'
import { toPlainText } from '../Cards/toPlainText.ts'
import { DEFAULT_TEMPLATE } from '../Decks/deckTemplates.ts'
import { createNote } from '../Notes/saveNote.ts'
import type { MadeCard } from './CardMaker.ts'

/** Returns the id of the new note. The caller has checked that the user may change the deck. */
export function saveCard(
  db: DatabaseSync,
  { userId, deckId, card, now }: { userId: number; deckId: number; card: MadeCard; now: number },
) {
  const fields = { [FRONT_FIELD]: toMarkup(card.front), [BACK_FIELD]: card.back && toMarkup(card.back) }
  const content = { fields, attachments: {}, isReversed: false }
  const note = { deckId, templateId: DEFAULT_TEMPLATE.id, content, source: 'ai_generated' as const }
  const { id, cardsCount } = createNote(db, note, now)
  countCreatedCards(db, userId, cardsCount, now)
  return id
}

/** The fronts that a deck has, so that no question comes twice. */
export const listFronts = (db: DatabaseSync, deckId: number): string[] =>
  db
    .prepare('SELECT fields FROM notes WHERE deck_id = ?')
    .all(deckId)
    .map(({ fields }) => toPlainText(JSON.parse(String(fields))[FRONT_FIELD] ?? ''))
