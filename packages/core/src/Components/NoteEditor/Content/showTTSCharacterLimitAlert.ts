import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'

/** The speech service takes only so much at once. */
export const showTTSCharacterLimitAlert = () =>
  Alert.show({
    title: CoreI18n.t('Alerts_AI_TTSCharacterLimit_Title'),
    body: CoreI18n.t('Alerts_AI_TTSCharacterLimit_Body'),
  })
