import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import type { NoteOrCardFields } from '@core/Models/Note'
import { LONGEST_NOTE } from '@rules/limits'
import { measureTexts } from '@rules/measureTexts'
import { prepareFieldsBeforeSending } from './fieldContent'

/**
 * Returns true, and shows an alert, if a new note has more text than the service accepts. Its refusal would come when the
 * form is empty again, and the user could no longer shorten the text.
 */
export function refuseLongText(fields: NoteOrCardFields): boolean {
  const isTooLong = measureTexts(Object.values(prepareFieldsBeforeSending(fields))) > LONGEST_NOTE
  if (isTooLong) {
    Alert.show({ title: CoreI18n.t('LongNote_Title'), body: CoreI18n.t('LongNote_Body') })
  }
  return isTooLong
}
