import type { DeckTemplateField } from '@core/Models/DeckTemplate'
import type { NoteOrCardFields } from '@core/Models/Note'
import { checkHasCloze } from '@editor/Content/clozeText'
import {
  checkAttachmentsMapHasIO,
  checkIsUploading,
  type FieldAttachmentsMap,
} from '../Attachments/fieldAttachments'

const EMPTY_MARKUP = /<div>|<\/div>|<br>|&nbsp;|<p>|<\/p>/g
/** A heading, a list or a code block in which nobody has written yet. An imported film or sound has a source. */
const EMPTY_ELEMENT = /<(\w+)(?: (?![^<>]*\bsrc=)[^<>]*)?>(?:\s|&nbsp;|<br>)*<\/\1>/g

type NoteContent = { fields: NoteOrCardFields; attachments: FieldAttachmentsMap }

export const checkFieldsHaveCloze = (fields: NoteOrCardFields) => Object.values(fields).some(checkHasCloze)

/** Cards with a hidden part have no reverse. */
export const checkIsReverseModeAvailable = ({ fields, attachments }: NoteContent) =>
  !checkFieldsHaveCloze(fields) && !checkAttachmentsMapHasIO(attachments)

function checkHasText(html = ''): boolean {
  const rest = html.replace(EMPTY_ELEMENT, '')
  return rest === html ? html.replace(EMPTY_MARKUP, '').trim() !== '' : checkHasText(rest)
}

/** Every required field holds something, and some field does. */
export function checkIsNoteOrCardFilledIn(
  templateFields: readonly DeckTemplateField[],
  { fields, attachments }: NoteContent,
) {
  const checkIsFilled = ({ id }: DeckTemplateField) =>
    checkHasText(fields[id]) || Boolean(attachments[id]?.some(({ uploadState }) => uploadState !== 'error'))
  return (
    templateFields.some(checkIsFilled) &&
    templateFields.every(field => !field.isRequired || checkIsFilled(field))
  )
}

/** Whether the note can be saved: it makes a card, and none of its pictures is still on its way. */
export function checkIsCardOrNoteEditingCTAEnabled(
  templateFields: readonly DeckTemplateField[],
  content: NoteContent & { isSaving: boolean },
) {
  const [firstField] = Object.values(content.fields)
  if (content.isSaving || checkIsUploading(content.attachments)) return false
  return (
    checkHasCloze(firstField) ||
    checkAttachmentsMapHasIO(content.attachments) ||
    checkIsNoteOrCardFilledIn(templateFields, content)
  )
}
