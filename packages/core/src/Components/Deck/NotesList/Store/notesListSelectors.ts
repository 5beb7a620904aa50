import type { NotesListState } from './createNotesListStore'

export const selectIsSelectionActive = ({ selectedNotes }: NotesListState) => selectedNotes.isSelectionActive
/** A search is active only with a query. */
export const selectIsSearchQueryValid = ({ searchQuery }: NotesListState) => searchQuery.trim() !== ''
