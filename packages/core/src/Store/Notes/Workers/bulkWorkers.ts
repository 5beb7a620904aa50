import { DeckState } from '@core/Models/DeckEnums'
import { deckCardsChangedAction } from '@core/Store/Decks/DeckEvents'
import { addOrUpdatePollingDeckStateAction } from '@core/Store/Decks/DecksActions'
import { withLoading } from '@core/Store/Loading/withLoading'
import { put } from 'typed-redux-saga'
import type {
  bulkCreateNoteAction,
  deleteNotesAction,
  duplicateNotesAction,
  freezeNotesAction,
  moveNotesAction,
  reverseUnreverseNotesAction,
  unfreezeNotesAction,
} from '../NotesActions'
import { NotesAPI } from '../NotesAPI'
import {
  deleteNotesSucceededAction,
  freezeNotesSucceededAction,
  moveNotesSucceededAction,
  unfreezeNotesSucceededAction,
} from '../NotesSlice'
import { changeNotes } from './changeNotes'
import { followCardsChange } from './followCardsChange'

export function* deleteNotesWorker({ payload }: ReturnType<typeof deleteNotesAction>) {
  const { isSilent, onComplete, deckId } = payload
  function* remove() {
    const { response, error } = yield* changeNotes(deckId, NotesAPI.deleteNotes, payload, isSilent)
    if (response) {
      // The answer lacks notes that another device had already deleted.
      const ids = [...new Set([...payload.ids, ...response.data.notesIds])]
      yield* put(deleteNotesSucceededAction({ ids, deckId }))
      yield* followCardsChange(deckId)
    }
    return error
  }
  onComplete(yield* isSilent ? remove() : withLoading(remove))
}

export function* freezeNotesWorker({ payload }: ReturnType<typeof freezeNotesAction>) {
  const { deckId, onComplete } = payload
  const { response, error } = yield* withLoading(() => changeNotes(deckId, NotesAPI.freezeNotes, payload))
  if (response) {
    yield* put(freezeNotesSucceededAction({ ids: response.data.notesIds, deckId }))
    yield* followCardsChange(deckId)
  }
  onComplete(error)
}

export function* unfreezeNotesWorker({ payload }: ReturnType<typeof unfreezeNotesAction>) {
  const { deckId, onComplete } = payload
  const selection = { ...payload, ids: [...new Set(payload.ids)] }
  const { response, error } = yield* withLoading(() => changeNotes(deckId, NotesAPI.unfreezeNotes, selection))
  if (response) {
    yield* put(unfreezeNotesSucceededAction({ ids: response.data.notesIds, deckId }))
    yield* followCardsChange(deckId)
  }
  onComplete(error)
}

// The service does the following jobs in the background. Polling follows them and reports their end.

export function* bulkCreateNoteWorker({ payload }: ReturnType<typeof bulkCreateNoteAction>) {
  const { deckId, notes, onComplete } = payload
  const { error } = yield* withLoading(() => changeNotes(deckId, NotesAPI.bulkCreateNote, deckId, notes))
  if (!error) {
    const job = { deckId, state: DeckState.notesImporting, totalCount: notes.length }
    yield* put(addOrUpdatePollingDeckStateAction(job))
  }
  onComplete(error)
}

export function* moveNotesWorker({ payload }: ReturnType<typeof moveNotesAction>) {
  const { deckId, destinationDeckId, destinationDeckName } = payload
  const { error } = yield* changeNotes(deckId, NotesAPI.moveNotes, payload, destinationDeckId)
  if (!error) {
    const job = {
      deckId,
      state: DeckState.notesMoving,
      totalCount: payload.numberOfCards,
      destinationDeckName,
    }
    yield* put(addOrUpdatePollingDeckStateAction(job))
    yield* put(moveNotesSucceededAction(payload))
    yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: false }))
  }
  payload.onComplete(error)
}

export function* duplicateNotesWorker({ payload }: ReturnType<typeof duplicateNotesAction>) {
  const { deckId, destinationDeckId, numberOfCards, onComplete } = payload
  const request = () => changeNotes(deckId, NotesAPI.duplicateNotes, payload, destinationDeckId)
  const { error } = yield* withLoading(request, ['mobile'])
  if (!error) {
    const job = { deckId, state: DeckState.duplicating, totalCount: numberOfCards }
    yield* put(addOrUpdatePollingDeckStateAction(job))
  }
  onComplete(error)
}

export function* reverseUnreverseNotesWorker({ payload }: ReturnType<typeof reverseUnreverseNotesAction>) {
  const { actionType, deckId, areAllNotesSelected, areAllNotesReversed, onComplete } = payload
  const { response, error } = yield* changeNotes(deckId, NotesAPI.reverseUnreverseNotes, actionType, {
    ...payload,
    isSelectAll: areAllNotesSelected,
  })
  if (response) {
    const job = {
      deckId,
      state: DeckState.bulkReversing,
      totalCount: response.data.total,
      areAllNotesReversed,
    }
    yield* put(addOrUpdatePollingDeckStateAction(job))
    yield* put(deckCardsChangedAction({ deckId, isEveryCardAffected: false }))
  }
  onComplete(error)
}
