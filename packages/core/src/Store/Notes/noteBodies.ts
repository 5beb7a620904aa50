import type { EditedContent, NoteChange } from './NotesAPI'

/** Some of the service's names are others than the editor's. */
export const toContentBody = ({
  baseFieldAttachmentsMap,
  isReverseModeEnabled,
  ...content
}: EditedContent) => ({
  ...content,
  field_attachments_map: baseFieldAttachmentsMap,
  reverse: isReverseModeEnabled,
})

/** Not in `NotesAPI`: study sends it too, and its requests load with the app's start, which should stay small. */
export const toChangeBody = ({ deckId, opened, ...content }: NoteChange) => ({
  deck_id: deckId,
  ...toContentBody(content),
  base: opened && toContentBody(opened),
})
