import { limitText } from '../Cards/limitText.ts'
import type { StudyCounts } from '../Scheduler/limitToday.ts'
import type { Session } from './answerCard.ts'
import { listNextCards } from './listNextCards.ts'
import { listStudyCards } from './listStudyCards.ts'
import type { Student } from './Student.ts'
import type { StudyDeck } from './StudyDeck.ts'
import { checkCanUndo } from './undoAnswer.ts'

const toTopCounters = (left: StudyCounts | null) =>
  left && [left.newCards, left.learningCards, left.graduatedCards]

/** Bytes of the notes. The app asks for the next cards long before it runs out. */
const LARGEST_BATCH = 100_000
/**
 * Study goes on with the second card while more load. The app would take a single card for the last one, since fast
 * review has no counters that tell of more.
 */
const SMALLEST_BATCH = 2

/** The cards to study next, for the app's queue. */
export function createBatch(
  student: Student,
  deck: StudyDeck,
  session: Session,
  { limit, origin }: { limit: number; origin: string },
) {
  const { cardIds, left } = listNextCards(student, deck, session, limit)
  const isUndoActionAvailable = checkCanUndo(student, session)
  const shown = limitText(student.db, cardIds, { largest: LARGEST_BATCH, fewest: SMALLEST_BATCH })
  const cards = listStudyCards(student, deck, shown, origin)
  return { cards, topCounters: toTopCounters(left), isUndoActionAvailable }
}

/** The next card of a session, or why there is none. */
export function createLearningData(student: Student, deck: StudyDeck, session: Session, origin: string) {
  const { cardIds, left, isEmptyDeck } = listNextCards(student, deck, session, 1)
  const [next] = listStudyCards(student, deck, cardIds, origin)
  const data = {
    isUndoActionAvailable: checkCanUndo(student, session),
    algorithmType: deck.isSpeedLearning ? 'speedLearning' : 'spacedRepetition',
  }
  if (!next) return { ...data, errorType: isEmptyDeck ? 'emptyDeck' : 'allCardsLearned' }
  const { card, answerButtons } = next
  const topCounters = toTopCounters(left)
  return { ...data, card, ...(!deck.isSpeedLearning && { answerButtons }), topCounters, errorType: null }
}
