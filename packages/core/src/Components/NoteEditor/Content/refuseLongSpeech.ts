import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { CardSideKey } from '@core/Models/Card'
import type { NoteOrCardFields } from '@core/Models/Note'
import { checkSomeTTSReachedLimit } from '@editor/Content/speechText'

/** The speech service takes only so much at once. */
const showTTSCharacterLimitAlert = () =>
  Alert.show({
    title: CoreI18n.t('Alerts_AI_TTSCharacterLimit_Title'),
    body: CoreI18n.t('Alerts_AI_TTSCharacterLimit_Body'),
  })

/** True, with an alert, when a side wants more spoken at once than the speech service takes. */
export function refuseLongSpeech(fields: NoteOrCardFields): boolean {
  const isTooLong = [CardSideKey.front, CardSideKey.back].some(side => checkSomeTTSReachedLimit(fields[side]))
  if (isTooLong) showTTSCharacterLimitAlert()
  return isTooLong
}
