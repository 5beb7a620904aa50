import type { LearningState } from '@core/Models/LearningState'

export type LearningFilter = Extract<
  LearningState,
  'new' | 'learning' | 'graduated' | 'study_again' | 'got_it'
>
export type FreezeFilter = 'frozen' | 'active'

export type NotesFilters = { learning: LearningFilter[]; freeze: FreezeFilter[] }

export const checkIsNotesFiltersEmpty = (filters: Partial<NotesFilters> | undefined) =>
  !filters?.learning?.length && !filters?.freeze?.length
