import type { DatabaseSync } from 'node:sqlite'
import type { CardRequest } from '../Generation/CardMaker.ts'
import { LANGUAGE_CODES } from '../Generation/Embedded/Words/everydayWords.ts'
import { findSpeechLanguage, SPEECH_LANGUAGES } from './findSpeechLanguage.ts'

/** A sample from all decks of the tree, since they are spoken alike. */
const LIST_TEXTS = `
  SELECT front_preview AS front, back_preview AS back FROM notes WHERE id IN (
    SELECT notes.id FROM notes JOIN decks ON decks.id = deck_id
    WHERE root_id = (SELECT root_id FROM decks WHERE id = ?) ORDER BY random() LIMIT 500)`

/** So many words of a foreign language would have told it. */
const LONG_LIST = 20

const getVoice = (code = '') => SPEECH_LANGUAGES[code]

type Request = Pick<CardRequest, 'language' | 'languages'> & { isImport?: boolean }

/**
 * New cards are spoken in the languages of their texts, unless the user has chosen others. Names, years and a few words
 * do not tell theirs. They get the one that was asked for, and else that of the app. In cards that were made from a text,
 * terms get that of their explanations.
 */
export function setSpeechLanguages(
  db: DatabaseSync,
  deckId: number,
  { language, languages, isImport = false }: Request,
) {
  const notes = db.prepare(LIST_TEXTS).all(deckId)
  // The user has left before the first card.
  if (!notes.length) return
  // Both are English until the user chooses others.
  const asked = languages?.front === languages?.back ? undefined : languages
  const findLanguage = (side: 'front' | 'back') =>
    findSpeechLanguage(notes.map(note => note[side]).join('\n')) ??
    getVoice(asked && LANGUAGE_CODES[asked[side]])
  const back = findLanguage('back')
  const front = findLanguage('front') ?? (isImport ? undefined : back)
  const own = (isImport && notes.length < LONG_LIST ? undefined : getVoice(language)) ?? null
  db.prepare(`
    UPDATE deck_members
    SET tts_front_language = ifnull(tts_front_language, ?), tts_back_language = ifnull(tts_back_language, ?)
    WHERE deck_id = (SELECT root_id FROM decks WHERE id = ?)`).run(front ?? own, back ?? own, deckId)
}

/** When teachers choose a language after their class has joined, members who have chosen none hear it as well. */
export function shareSpeechLanguages(db: DatabaseSync, rootId: number) {
  for (const language of ['tts_front_language', 'tts_back_language']) {
    db.prepare(`
      UPDATE deck_members AS member SET ${language} = owner.${language}
      FROM deck_members AS owner
      WHERE member.deck_id = ? AND member.${language} IS NULL
        AND owner.deck_id = member.deck_id AND owner.role = 'owner' AND owner.${language} IS NOT NULL`).run(
      rootId,
    )
  }
}
