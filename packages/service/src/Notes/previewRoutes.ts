import type { DatabaseSync } from 'node:sqlite'
import { LONGEST_NOTE } from '../../../rules/src/limits.ts'
import { describeCard } from '../Cards/CardRecord.ts'
import { measureNote } from '../Cards/measureNote.ts'
import { listAllowedCards } from '../Cards/saveCards.ts'
import { getStudent } from '../Learning/Student.ts'
import { loadStudyDeck } from '../Learning/StudyDeck.ts'
import { NEW_SCHEDULE } from '../Scheduler/Scheduler.ts'
import { answerInParts } from '../Server/answerInParts.ts'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { type NoteRow, parseContent } from './Note.ts'
import { LONGEST_FIELD, NewNoteSchema, toContent } from './NoteInput.ts'
import { checkPictures, loadPictures } from './pictures.ts'
import { checkLength } from './saveNote.ts'

/** Notes from before there was a limit may stay as long as they are, and a draft may be the edit of one. */
function findLongestNote(db: DatabaseSync, deckId: number) {
  const row = db
    .prepare('SELECT * FROM notes WHERE deck_id = ? ORDER BY octet_length(fields) DESC LIMIT 1')
    .get(deckId) as NoteRow | undefined
  return row && parseContent(row)
}

/** Changes nothing, so it is registered before the requests that take turns: many cards of a long note take seconds. */
export function registerPreviewRoutes(api: ServiceApp) {
  /** The cards that a draft would make. */
  api.post('/notes/preview', async c => {
    const { db, userId } = getStudent(c)
    const { note } = await readBody(c, NewNoteSchema, LONGEST_FIELD)
    const deck = loadStudyDeck(db, userId, note.deck_id)
    const content = toContent(note)
    if (measureNote(content) > LONGEST_NOTE) checkLength(content, findLongestNote(db, note.deck_id))
    checkPictures({ db, userId }, deck, content)
    const pictures = loadPictures(db, [content], c.var.origin)
    const kinds = listAllowedCards(content)
    const cards = kinds.values().map((kind, index) => ({
      ...describeCard(content, kind, pictures, { ...deck.speech, db, userId, origin: c.var.origin }),
      id: kind.type === 'mask' ? `draft-${kind.group - 1}` : `draft${index}`,
      nextReviewAt: null,
      templateId: note.template_id,
      learningState: NEW_SCHEDULE.state,
      libraryNoteId: null,
      rootDeckId: deck.rootId,
      noteCardsCount: kinds.length,
      deckId: deck.id,
    }))
    return answerInParts(c, cards)
  })
}
