import type { DatabaseSync } from 'node:sqlite'
import { findSpeechLanguage } from './findSpeechLanguage.ts'

/** A sample from all decks of the tree, since they are spoken alike. */
const LIST_TEXTS = `
  SELECT front_preview AS front, back_preview AS back FROM notes WHERE id IN (
    SELECT notes.id FROM notes JOIN decks ON decks.id = deck_id
    WHERE root_id = (SELECT root_id FROM decks WHERE id = ?) ORDER BY random() LIMIT 500)`

/**
 * After an import, each side is spoken in the language of its texts, unless the user has chosen one. If the cards were made
 * from a text, terms that are too rare to tell their language get that of their explanations.
 */
export function setSpeechLanguages(db: DatabaseSync, deckId: number, { isFromText = false } = {}) {
  const notes = db.prepare(LIST_TEXTS).all(deckId)
  const findLanguage = (side: 'front' | 'back') =>
    findSpeechLanguage(notes.map(note => note[side]).join('\n')) ?? null
  const back = findLanguage('back')
  const front = findLanguage('front') ?? (isFromText ? back : null)
  db.prepare(`
    UPDATE deck_members
    SET tts_front_language = ifnull(tts_front_language, ?), tts_back_language = ifnull(tts_back_language, ?)
    WHERE deck_id = (SELECT root_id FROM decks WHERE id = ?)`).run(front, back, deckId)
}
