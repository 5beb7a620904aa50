import type { EditedContent, NoteChange } from './NotesAPI'

export const toContentBody = (content: EditedContent) => ({
  fields: content.fields,
  field_attachments_map: content.baseFieldAttachmentsMap,
  reverse: content.isReverseModeEnabled,
})

/** Apart from the other requests of notes: study sends it too, and what sends grades is there from the start. */
export const toChangeBody = ({ deckId, opened, ...content }: NoteChange) => ({
  deck_id: deckId,
  ...toContentBody(content),
  base: opened && toContentBody(opened),
})
