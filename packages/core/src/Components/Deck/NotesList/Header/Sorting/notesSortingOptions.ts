import { CoreI18n, type CorePlainKey } from '@core/Localisation/CoreI18n'
import { NotesSorting } from '@core/Models/Note'

const TITLES: Record<NotesSorting, CorePlainKey> = {
  [NotesSorting.NextReview]: 'DeckNotesSorting_Option_nextReview',
  [NotesSorting.Newest]: 'DeckNotesSorting_Option_newest',
  [NotesSorting.Oldest]: 'DeckNotesSorting_Option_oldest',
  [NotesSorting.AZ]: 'DeckNotesSorting_Option_aZ',
  [NotesSorting.ZA]: 'DeckNotesSorting_Option_zA',
}

export const getSortingValueTitle = (value: NotesSorting) => CoreI18n.t(TITLES[value])

export const getNotesSortingOptions = () =>
  Object.values(NotesSorting).map(value => ({ value, label: getSortingValueTitle(value) }))
