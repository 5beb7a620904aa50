import type { NotesListState } from './createNotesListStore'

export const selectIsSelectionActive = ({ selectedNotes }: NotesListState) => selectedNotes.isSelectionActive
/** A search is in force only while there is something to search for. */
export const selectIsSearchQueryValid = ({ searchQuery }: NotesListState) => searchQuery.trim() !== ''
