import { callAPI } from '@core/API/callAPI'
import { createSilentError } from '@core/API/handleFailure'
import type { DeckId } from '@core/Models/Deck'
import { type Note, NotesSorting } from '@core/Models/Note'
import type { AppState } from '@core/Store/AppState'
import { cancelled, put, select } from 'typed-redux-saga'
import type { createNoteAction, previewDraftNoteAction, updateNoteAction } from '../NotesActions'
import { NotesAPI } from '../NotesAPI'
import { checkIsNotesFiltersEmpty } from '../NotesFilters'
import { noteAddedAction, updateNoteSucceededAction } from '../NotesSlice'
import { DEFAULT_SORTING_VALUE, getDeckNotesSorting } from '../notesSorting'
import { changeNotes } from './changeNotes'
import { followCardsChange } from './followCardsChange'
import { reloadNotesWorker } from './reloadNotesWorker'

/** Lists with the newest notes first get the note without a reload. */
function* showNewNote(deckId: DeckId, note: Note) {
  const { notesMap, notesFilters } = yield* select(({ notes }: AppState) => notes)
  const isNewestFirst = (getDeckNotesSorting(deckId) ?? DEFAULT_SORTING_VALUE) === NotesSorting.Newest
  if (notesMap[deckId] && isNewestFirst && checkIsNotesFiltersEmpty(notesFilters)) {
    yield* put(noteAddedAction({ deckId, note }))
  } else {
    yield* reloadNotesWorker(deckId)
  }
}

export function* createNoteWorker({ payload }: ReturnType<typeof createNoteAction>) {
  const { sentAt, onComplete, ...content } = payload
  try {
    const { response, error } = yield* changeNotes(content.deckId, NotesAPI.createNote, content, sentAt)
    if (!response) return onComplete({ error })

    yield* followCardsChange(content.deckId)
    yield* showNewNote(content.deckId, response.data)
    onComplete({ data: response.data })
  } finally {
    // The editor keeps the note until it gets an answer, even if the user signs out meanwhile.
    if (yield* cancelled()) onComplete({ error: createSilentError() })
  }
}

export function* previewDraftNoteWorker({ payload }: ReturnType<typeof previewDraftNoteAction>) {
  const { onComplete, ...content } = payload
  const { response, error } = yield* callAPI(NotesAPI.previewDraftNote, content)
  onComplete(response ? { data: response.data } : { error })
}

export function* updateNoteWorker({ payload }: ReturnType<typeof updateNoteAction>) {
  const { id, onComplete, ...content } = payload
  const { response, error } = yield* changeNotes(content.deckId, NotesAPI.updateNote, id, content)
  if (!response) return onComplete({ error })

  const { deckId } = content
  yield* put(updateNoteSucceededAction({ deckId, note: response.data, initialNoteId: id }))
  yield* followCardsChange(deckId)
  onComplete({ data: response.data })
}
