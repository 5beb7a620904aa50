import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { CardSideKey } from '@core/Models/Card'
import type { NoteOrCardFields } from '@core/Models/Note'
import { checkSomeTTSReachedLimit } from '@editor/Content/speechText'

/** The speech service accepts a limited text length. */
const showTTSCharacterLimitAlert = () =>
  Alert.show({
    title: CoreI18n.t('Alerts_AI_TTSCharacterLimit_Title'),
    body: CoreI18n.t('Alerts_AI_TTSCharacterLimit_Body'),
  })

/** Returns true, and shows an alert, if a side has more text to speak than the speech service accepts. */
export function refuseLongSpeech(fields: NoteOrCardFields): boolean {
  const isTooLong = [CardSideKey.front, CardSideKey.back].some(side => checkSomeTTSReachedLimit(fields[side]))
  if (isTooLong) showTTSCharacterLimitAlert()
  return isTooLong
}
