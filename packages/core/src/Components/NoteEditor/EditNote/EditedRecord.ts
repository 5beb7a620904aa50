import type { Card } from '@core/Models/Card'
import type { DeckTemplate } from '@core/Models/DeckTemplate'
import type { Note, NoteOrCardFields } from '@core/Models/Note'
import { checkAttachmentsMapHasIO } from '../Attachments/fieldAttachments'
import { readContent } from '../Content/readContent'
import type { NoteDraft } from '../Form/NoteForm'

/** A note, or a card from study. Saving either one changes the note. */
export type EditedRecord = Note | Card

export const getNumberOfCards = (record: EditedRecord) =>
  'numberOfCards' in record ? record.numberOfCards : 1

export function createDraft(record: EditedRecord): NoteDraft {
  const content = readContent(record)
  return {
    ...content,
    isReverseModeEnabled: record.label.type === 'reversed' && !checkAttachmentsMapHasIO(content.attachments),
  }
}

export function getTemplate(templates: readonly DeckTemplate[], fields: NoteOrCardFields) {
  const [firstFieldId] = Object.keys(fields)
  return templates.find(template => template.fields.some(({ id }) => id === firstFieldId))
}

export const checkHaveRTEFieldsChanged = (before: NoteOrCardFields, after: NoteOrCardFields) =>
  Object.keys(before).length !== Object.keys(after).length ||
  Object.entries(before).some(([id, html]) => after[id] !== html)
