import type { DeckId } from '@core/Models/Deck'
import { put, select } from 'typed-redux-saga'
import { loadNotesAction } from '../NotesActions'
import { NOTES_PAGE_SIZE } from '../NotesAPI'
import { selectNotesCount, selectNotesFilters } from '../NotesSelectors'

type OnComplete = ReturnType<typeof loadNotesAction>['payload']['onComplete']

/** Loads again as many notes as are held, so that a list that was scrolled keeps its place. */
export function* reloadNotesWorker(deckId: DeckId, onComplete?: OnComplete) {
  const filters = yield* select(selectNotesFilters)
  const heldCount = yield* select(selectNotesCount(deckId))
  const limit = Math.max(NOTES_PAGE_SIZE, heldCount)
  yield* put(loadNotesAction({ params: { deckId, filters, limit }, onComplete }))
}
