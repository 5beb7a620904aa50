import type { DatabaseSync } from 'node:sqlite'
import type { CardRequest } from '../Generation/CardMaker.ts'
import { LANGUAGE_CODES } from '../Generation/Embedded/Words/everydayWords.ts'
import { findSpeechLanguage, SPEECH_LANGUAGES } from './findSpeechLanguage.ts'

/** A sample from all decks of the tree, since they are spoken alike. */
const LIST_TEXTS = `
  SELECT front_preview AS front, back_preview AS back FROM notes WHERE id IN (
    SELECT notes.id FROM notes JOIN decks ON decks.id = deck_id
    WHERE root_id = (SELECT root_id FROM decks WHERE id = ?) ORDER BY random() LIMIT 500)`

const getVoice = (code = '') => SPEECH_LANGUAGES[code]

/**
 * After an import, each side is spoken in the language of its texts, unless the user has chosen one. Names, years and a
 * few words do not tell their language. In cards that were made for the user, they get the one that was asked for, terms
 * that of their explanations, and the rest that of the app.
 */
export function setSpeechLanguages(
  db: DatabaseSync,
  deckId: number,
  request?: Pick<CardRequest, 'language' | 'languages'>,
) {
  const notes = db.prepare(LIST_TEXTS).all(deckId)
  // The user has left before the first card.
  if (!notes.length) return
  const { language, languages } = request ?? {}
  // Both are English until the user chooses others.
  const asked = languages?.front === languages?.back ? undefined : languages
  const findLanguage = (side: 'front' | 'back') =>
    findSpeechLanguage(notes.map(note => note[side]).join('\n')) ??
    getVoice(asked && LANGUAGE_CODES[asked[side]])
  const back = findLanguage('back')
  const front = findLanguage('front') ?? (request && back)
  const own = getVoice(language) ?? null
  db.prepare(`
    UPDATE deck_members
    SET tts_front_language = ifnull(tts_front_language, ?), tts_back_language = ifnull(tts_back_language, ?)
    WHERE deck_id = (SELECT root_id FROM decks WHERE id = ?)`).run(front ?? own, back ?? own, deckId)
}
