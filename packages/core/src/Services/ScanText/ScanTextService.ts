import { Alert } from '@core/DesignSystem/Alert/Alert'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { TextScanner } from '@core/Platform/TextScanner'
import { AppAnalytics } from '../Analytics/AppAnalytics'
import { LogError } from '../CrashReporting/Log'
import { choosePhoto } from '../Pickers/choosePhoto'

export const ScanTextService = {
  isSupported: () => TextScanner.isSupported,
  /** Lets the user scan a printed text. `onRead` gets it where the system does not insert it itself. */
  async start(onRead: (text: string) => void, language?: string | null) {
    AppAnalytics.getInstance().logEvent('rte_scan_text')
    try {
      const text = await TextScanner.scan(() => choosePhoto({ source: 'camera' }), language)
      if (text) onRead(text)
      if (text === '') Alert.show({ title: CoreI18n.t('ImageOcclusionBuilder_AITextNotFound') })
    } catch (error) {
      LogError(error)
      Alert.showSomethingWrong()
    }
  },
}
