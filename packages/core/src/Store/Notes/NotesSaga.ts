import { takeEvery, takeLatest } from 'typed-redux-saga'
import { takeLatestByKey } from '../Utils/takeLatestByKey'
import {
  aiPromptBulkCreateNoteAction,
  aiStreamCancelAction,
  aiStreamCreateNoteAction,
  aiStreamLoadNotesAction,
  bulkCreateNoteAction,
  createNoteAction,
  deleteNotesAction,
  duplicateNotesAction,
  freezeNotesAction,
  loadCardsAction,
  loadNotesAction,
  moveNotesAction,
  previewDraftNoteAction,
  reverseUnreverseNotesAction,
  searchNotesAction,
  setNotesFiltersAction,
  unfreezeNotesAction,
  updateNoteAction,
} from './NotesActions'
import { searchNotesResetAction } from './NotesSlice'
import {
  bulkCreateNoteWorker,
  deleteNotesWorker,
  duplicateNotesWorker,
  freezeNotesWorker,
  moveNotesWorker,
  reverseUnreverseNotesWorker,
  unfreezeNotesWorker,
} from './Workers/bulkWorkers'
import {
  aiPromptBulkCreateNoteWorker,
  aiStreamCancelWorker,
  aiStreamCreateNoteWorker,
  aiStreamLoadNotesWorker,
} from './Workers/generationWorkers'
import {
  loadCardsWorker,
  loadNotesWorker,
  searchNotesWorker,
  setNotesFiltersWorker,
} from './Workers/listWorkers'
import { createNoteWorker, previewDraftNoteWorker, updateNoteWorker } from './Workers/noteWorkers'

/** Changes run side by side, each to its end; of two loads of one kind the newer one counts. */
export function* NotesSaga() {
  // After studying, a deck's notes load again, while the user may have opened another deck.
  yield* takeLatestByKey(loadNotesAction, ({ payload }) => String(payload.params.deckId), loadNotesWorker)
  yield* takeLatest([searchNotesAction, searchNotesResetAction], searchNotesWorker)
  yield* takeLatest(loadCardsAction, loadCardsWorker)
  yield* takeLatest(previewDraftNoteAction, previewDraftNoteWorker)
  yield* takeLatest(setNotesFiltersAction, setNotesFiltersWorker)

  yield* takeEvery(createNoteAction, createNoteWorker)
  yield* takeEvery(updateNoteAction, updateNoteWorker)
  yield* takeEvery(deleteNotesAction, deleteNotesWorker)
  yield* takeEvery(freezeNotesAction, freezeNotesWorker)
  yield* takeEvery(unfreezeNotesAction, unfreezeNotesWorker)
  yield* takeEvery(moveNotesAction, moveNotesWorker)
  yield* takeEvery(duplicateNotesAction, duplicateNotesWorker)
  yield* takeEvery(reverseUnreverseNotesAction, reverseUnreverseNotesWorker)
  yield* takeEvery(bulkCreateNoteAction, bulkCreateNoteWorker)

  // A generation that was left for another one must be heard of too: its deck is then deleted.
  yield* takeEvery(aiStreamCreateNoteAction, aiStreamCreateNoteWorker)
  yield* takeLatest(aiStreamLoadNotesAction, aiStreamLoadNotesWorker)
  yield* takeEvery(aiStreamCancelAction, aiStreamCancelWorker)
  yield* takeEvery(aiPromptBulkCreateNoteAction, aiPromptBulkCreateNoteWorker)
}
