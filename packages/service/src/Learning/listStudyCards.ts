import { type CardRecord, listCardRecords, parseCardId } from '../Cards/CardRecord.ts'
import { type AnswerButton, getAnswerButtons } from '../Scheduler/Scheduler.ts'
import { getSchedule, type ProgressRow } from './CardProgress.ts'
import type { Student } from './Student.ts'
import type { StudyDeck } from './StudyDeck.ts'

export interface StudyCard {
  card: CardRecord
  answerButtons: AnswerButton[]
}

/** Cards with their answer buttons, as they are now and in the given order. Each is rendered when its turn comes. */
export function listStudyCards(
  { db, userId, language }: Student,
  deck: StudyDeck,
  cardIds: readonly number[],
  origin: string,
): IteratorObject<StudyCard> {
  const rows = db
    .prepare(
      'SELECT * FROM card_progresses WHERE user_id = ? AND card_id IN (SELECT value FROM json_each(?))',
    )
    .all(userId, JSON.stringify(cardIds)) as ProgressRow[]
  const progress = new Map(rows.map(row => [row.card_id, row]))
  return listCardRecords(db, userId, cardIds, origin).flatMap(card => {
    const cardId = parseCardId(card.id)
    const row = progress.get(cardId)
    if (!row) return []
    const { scheduler, isSpeedLearning } = deck
    return [
      {
        card,
        answerButtons: getAnswerButtons(getSchedule(row), scheduler, cardId, isSpeedLearning, language),
      },
    ]
  })
}
