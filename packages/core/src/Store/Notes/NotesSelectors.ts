import type { DeckId } from '@core/Models/Deck'
import type { Note, NoteId } from '@core/Models/Note'
import type { AppState } from '../AppState'
import { checkIsNotesFiltersEmpty } from './NotesFilters'

/** A constant, since a new list would render all components that select it. */
const NO_NOTES: Note[] = []

export const selectNotesContentState = (state: AppState) => state.notes.contentState
export const selectNotesSearchContentState = (state: AppState) => state.notes.searchContentState
export const selectIsNotesSearchContentStateLoading = (state: AppState) =>
  selectNotesSearchContentState(state).state === 'loading'

export const selectNotes = (deckId: DeckId) => (state: AppState) => state.notes.notesMap[deckId] ?? NO_NOTES
export const selectNotesSearch = (deckId: DeckId) => (state: AppState) =>
  state.notes.searchNotesMap[deckId] ?? NO_NOTES
export const selectNotesSearchQuery = (deckId: DeckId) => (state: AppState) =>
  state.notes.searchQueries[deckId]
export const selectNotesCount = (deckId: DeckId) => (state: AppState) => selectNotes(deckId)(state).length
export const selectNotesIsEmpty = (deckId: DeckId) => (state: AppState) =>
  selectNotesCount(deckId)(state) === 0

/** False until the first page has loaded, and after the list was dropped. */
export const selectIsNotesListLoaded = (deckId: DeckId) => (state: AppState) =>
  state.notes.notesMap[deckId] !== undefined

/** Whether the service has more notes than are loaded. */
export const selectHasMoreNotes = (deckId: DeckId) => (state: AppState) =>
  !state.notes.completeListIds.includes(deckId)
export const selectHasMoreSearchNotes = (deckId: DeckId) => (state: AppState) =>
  !state.notes.completeSearchIds.includes(deckId)

export const selectNote = (deckId: DeckId, noteId: Note['id'], isSearch: boolean) => (state: AppState) =>
  (isSearch ? selectNotesSearch : selectNotes)(deckId)(state).find(({ id }) => id === noteId)

export const selectNotesFilters = (state: AppState) => state.notes.notesFilters
export const selectNotesFiltersIsEmpty = (state: AppState) =>
  checkIsNotesFiltersEmpty(selectNotesFilters(state))

export const selectAIPromptNotes = (state: AppState) => state.notes.aiPromptNotes
export const selectAIStreamNotes = (state: AppState) => state.notes.aiStreamNotes
export const selectReviewedStreamId = (state: AppState) => state.notes.reviewedStreamId

/** Finds a visible note in a deck's list, in search results or among generated notes. */
export const selectShownNote = (deckId: DeckId, noteId: NoteId) => (state: AppState) =>
  [selectNotes(deckId), selectNotesSearch(deckId), selectAIPromptNotes, selectAIStreamNotes]
    .flatMap(select => select(state))
    .find(({ id }) => String(id) === String(noteId))
