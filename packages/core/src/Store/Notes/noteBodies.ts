import type { EditedContent, NoteChange } from './NotesAPI'

export const toContentBody = (content: EditedContent) => ({
  fields: content.fields,
  field_attachments_map: content.baseFieldAttachmentsMap,
  reverse: content.isReverseModeEnabled,
})

/** Not in `NotesAPI`: study sends it too, and its requests load with the app's start, which should stay small. */
export const toChangeBody = ({ deckId, opened, ...content }: NoteChange) => ({
  deck_id: deckId,
  ...toContentBody(content),
  base: opened && toContentBody(opened),
})
