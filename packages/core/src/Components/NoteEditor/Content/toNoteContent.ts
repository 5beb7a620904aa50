import { prepareFieldAttachmentsMapBeforeSending } from '../Attachments/fieldAttachments'
import type { NoteDraft } from '../Form/NoteForm'
import { prepareFieldsBeforeSending } from './fieldContent'

/** A note as the service takes it, from what its form holds. */
export const toNoteContent = <Draft extends NoteDraft>({ attachments, fields, ...draft }: Draft) => ({
  ...draft,
  fields: prepareFieldsBeforeSending(fields),
  baseFieldAttachmentsMap: prepareFieldAttachmentsMapBeforeSending(attachments),
})
