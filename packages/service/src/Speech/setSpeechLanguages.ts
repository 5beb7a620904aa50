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

const countAll = (text: string, sign: RegExp) => text.match(sign)?.length ?? 0
const checkAreNumbers = (text: string) => countAll(text, /\p{N}/gu) > countAll(text, /\p{L}/gu)

/**
 * New cards are spoken in the languages of their texts, unless the user has chosen others. Years and other numbers are read
 * like the other side. Names and rare words do not tell their language either: in cards that were generated, at a `request`,
 * they get the one that was asked for, terms that of their explanations, and the rest that of the app.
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
  const readSide = (side: 'front' | 'back') => {
    const text = notes.map(note => note[side]).join('\n')
    const voice = findSpeechLanguage(text) ?? getVoice(asked && LANGUAGE_CODES[asked[side]])
    return { voice, isLikeOther: checkAreNumbers(text) || (side === 'front' && request !== undefined) }
  }
  const [front, back] = [readSide('front'), readSide('back')]
  const choose = (side: typeof front, other: typeof front) =>
    side.voice ?? (side.isLikeOther ? other.voice : undefined) ?? getVoice(language) ?? null
  db.prepare(`
    UPDATE deck_members
    SET tts_front_language = ifnull(tts_front_language, ?), tts_back_language = ifnull(tts_back_language, ?)
    WHERE deck_id = (SELECT root_id FROM decks WHERE id = ?)`).run(
    choose(front, back),
    choose(back, front),
    deckId,
  )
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
