import { prepareFieldAttachmentsMapBeforeSending } from '../Attachments/fieldAttachments'
import { prepareFieldsBeforeSending } from '../Content/fieldContent'
import type { NoteDraft } from '../Form/NoteForm'
import { writeMaskTexts } from '../Occlusion/occlusionTexts'
import type { EditedRecord } from './EditedRecord'

/** The content to save for an edited record. Unchanged fields are sent exactly as they came. */
export function getEditedContent(record: EditedRecord, opened: NoteDraft, draft: NoteDraft) {
  const edited = Object.entries(draft.fields).filter(([id, html]) => html !== opened.fields[id])
  const texts = prepareFieldsBeforeSending(Object.fromEntries(edited), record.fields)
  const { fields, attachments } = writeMaskTexts(record, texts, draft.attachments)
  return {
    fields,
    baseFieldAttachmentsMap: prepareFieldAttachmentsMapBeforeSending(attachments),
    isReverseModeEnabled: draft.isReverseModeEnabled,
  }
}
