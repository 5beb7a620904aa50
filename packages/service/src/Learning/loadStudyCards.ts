import { setImmediate } from 'node:timers/promises'
import { type CardRecord, loadCardRecords, parseCardId } from '../Cards/CardRecord.ts'
import { type AnswerButton, getAnswerButtons } from '../Scheduler/Scheduler.ts'
import { getSchedule, type ProgressRow } from './CardProgress.ts'
import type { Student } from './Student.ts'
import type { StudyDeck } from './StudyDeck.ts'

export interface StudyCard {
  card: CardRecord
  answerButtons: AnswerButton[]
}

/** For many cards: others are answered between two of them. */
export async function loadCardsInSteps(
  student: Student,
  deck: StudyDeck,
  cardIds: readonly number[],
  origin: string,
): Promise<StudyCard[]> {
  const cards: StudyCard[] = []
  for (const id of cardIds) {
    cards.push(...loadStudyCards(student, deck, [id], origin))
    await setImmediate()
  }
  return cards
}

/** Cards with the buttons to answer them, in the given order. */
export function loadStudyCards(
  { db, userId, language }: Student,
  deck: StudyDeck,
  cardIds: readonly number[],
  origin: string,
): StudyCard[] {
  const rows = db
    .prepare(
      'SELECT * FROM card_progresses WHERE user_id = ? AND card_id IN (SELECT value FROM json_each(?))',
    )
    .all(userId, JSON.stringify(cardIds)) as ProgressRow[]
  const progress = new Map(rows.map(row => [row.card_id, row]))
  return loadCardRecords(db, userId, cardIds, origin).flatMap(card => {
    const cardId = parseCardId(card.id)
    const row = progress.get(cardId)
    if (!row) return []
    return {
      card,
      answerButtons: getAnswerButtons(
        getSchedule(row),
        deck.scheduler,
        cardId,
        deck.isSpeedLearning,
        language,
      ),
    }
  })
}
