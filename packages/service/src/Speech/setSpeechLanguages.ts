import type { DatabaseSync } from 'node:sqlite'
import { findSpeechLanguage } from './findSpeechLanguage.ts'

/** A sample from all decks of the tree, since they are spoken alike. */
const LIST_TEXTS = `
  SELECT front_preview AS front, back_preview AS back FROM notes WHERE id IN (
    SELECT notes.id FROM notes JOIN decks ON decks.id = deck_id
    WHERE root_id = (SELECT root_id FROM decks WHERE id = ?) ORDER BY random() LIMIT 500)`

/** After an import, each side is spoken in the language of its texts, unless the user has chosen one. */
export function setSpeechLanguages(db: DatabaseSync, deckId: number) {
  const notes = db.prepare(LIST_TEXTS).all(deckId)
  for (const side of ['front', 'back']) {
    const language = findSpeechLanguage(notes.map(note => note[side]).join('\n'))
    const column = `tts_${side}_language`
    db.prepare(`
      UPDATE deck_members SET ${column} = ?
      WHERE ${column} IS NULL AND deck_id = (SELECT root_id FROM decks WHERE id = ?)`).run(
      language ?? null,
      deckId,
    )
  }
}
