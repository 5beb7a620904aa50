import type { Card } from '@core/Models/Card'
import type { DeckTemplate } from '@core/Models/DeckTemplate'
import type { Note, NoteOrCardFields } from '@core/Models/Note'
import { clozeTextToTags } from '@editor/Content/clozeText'
import { checkAttachmentsMapHasIO, getAttachmentsMapFromBaseMap } from '../Attachments/fieldAttachments'
import type { NoteDraft } from '../Form/NoteForm'

/** A note, or a card from study. Saving either one changes the note. */
export type EditedRecord = Note | Card

export const getNumberOfCards = (record: EditedRecord) =>
  'numberOfCards' in record ? record.numberOfCards : 1

const toEditorFields = (fields: NoteOrCardFields) =>
  Object.fromEntries(Object.entries(fields).map(([id, html]) => [id, clozeTextToTags(html)]))

export function createDraft({ fields, label, ...record }: EditedRecord): NoteDraft {
  const attachments = getAttachmentsMapFromBaseMap(record.fieldAttachmentsMap, record.fieldAttachmentUrls)
  return {
    fields: toEditorFields(fields),
    attachments,
    isReverseModeEnabled: label.type === 'reversed' && !checkAttachmentsMapHasIO(attachments),
  }
}

export function getTemplate(templates: readonly DeckTemplate[], fields: NoteOrCardFields) {
  const [firstFieldId] = Object.keys(fields)
  return templates.find(template => template.fields.some(({ id }) => id === firstFieldId))
}

export const checkHaveRTEFieldsChanged = (before: NoteOrCardFields, after: NoteOrCardFields) =>
  Object.keys(before).length !== Object.keys(after).length ||
  Object.entries(before).some(([id, html]) => after[id] !== html)
