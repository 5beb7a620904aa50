import { describeCard } from '../Cards/CardRecord.ts'
import { listAllowedCards } from '../Cards/saveCards.ts'
import { getStudent } from '../Learning/Student.ts'
import { loadStudyDeck } from '../Learning/StudyDeck.ts'
import { NEW_SCHEDULE } from '../Scheduler/Scheduler.ts'
import { answerInParts } from '../Server/answerInParts.ts'
import { readBody } from '../Server/readBody.ts'
import type { ServiceApp } from '../Server/ServiceContext.ts'
import { LONGEST_FIELD, NewNoteSchema, toContent } from './NoteInput.ts'
import { checkPictures, loadPictures } from './pictures.ts'
import { checkLength } from './saveNote.ts'

/** Changes nothing, so it stands before the requests that take turns: many cards of a long note take seconds. */
export function registerPreviewRoutes(api: ServiceApp) {
  /** The cards that a draft would make. */
  api.post('/notes/preview', async c => {
    const { db, userId } = getStudent(c)
    const { note } = await readBody(c, NewNoteSchema, LONGEST_FIELD)
    const deck = loadStudyDeck(db, userId, note.deck_id)
    const content = toContent(note)
    checkLength(content)
    checkPictures({ db, userId }, deck, content)
    const pictures = loadPictures(db, [content], c.var.origin)
    const kinds = listAllowedCards(content)
    const cards = kinds.values().map((kind, index) => ({
      ...describeCard(content, kind, pictures, { ...deck.speech, db, origin: c.var.origin }),
      id: kind.type === 'mask' ? `draft-${kind.group - 1}` : `draft${index}`,
      nextReviewAt: null,
      templateId: note.template_id,
      learningState: NEW_SCHEDULE.state,
      libraryNoteId: null,
      rootDeckId: deck.rootId,
      noteCardsCount: kinds.length,
      deckId: deck.id,
    }))
    return answerInParts(
      c,
      cards.map(card => [card]),
    )
  })
}
