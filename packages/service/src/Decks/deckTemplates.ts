import { BACK_FIELD, FRONT_FIELD } from '../Cards/NoteContent.ts'

/** The fields of every note. The app looks for their ids; the titles are shown. */
export const DEFAULT_TEMPLATE = {
  id: 'basic',
  title: 'Basic',
  isDefault: true,
  fields: [
    { id: FRONT_FIELD, title: 'Front side', isRequired: true },
    { id: BACK_FIELD, title: 'Back side', isRequired: true },
  ],
}
