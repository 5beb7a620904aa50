import type { LearningState } from '@core/Models/LearningState'

export type LearningFilter = Extract<
  LearningState,
  'new' | 'learning' | 'graduated' | 'study_again' | 'got_it'
>
export type FreezeFilter = 'frozen' | 'active'

export type NotesFilters = { learning: LearningFilter[]; freeze: FreezeFilter[] }

export const countNotesFilters = (filters: NotesFilters | undefined) =>
  Object.values(filters ?? {}).flat().length

export const checkIsNotesFiltersEmpty = (filters: NotesFilters | undefined) =>
  countNotesFilters(filters) === 0
