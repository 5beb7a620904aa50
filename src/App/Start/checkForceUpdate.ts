import { I18n } from '@app/Localisation/I18n'
import { Alert } from '@core/DesignSystem/Alert/Alert'
import { FORCED_UPDATE_ALERT } from '@core/DesignSystem/Alert/constants'
import { IS_ANDROID, IS_IOS } from '@core/Platform/Flags'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LogError } from '@core/Services/CrashReporting/Log'
import { openStoreURL } from '@core/Services/Links/openStoreURL'
import { RemoteConfig } from '@core/Services/RemoteConfig/RemoteConfig'
import { fixVersionIfNeeded } from '@core/Services/Toaster/versions'
import { getAppVersion } from '@core/Storage/AppVersion'
import lt from 'semver/functions/lt'
import valid from 'semver/functions/valid'

const CHECK_AGAIN_DELAY = 500

function getMinimumVersion(minimumIos: string, minimumAndroid: string): string | undefined {
  if (IS_IOS) return minimumIos
  return IS_ANDROID ? minimumAndroid : undefined
}

/** Blocks versions that the service no longer supports, with a link to the store. */
export function checkForceUpdate(
  minimumIos = RemoteConfig.getString('minimumIosVersion'),
  minimumAndroid = RemoteConfig.getString('minimumAndroidVersion'),
) {
  const version = getAppVersion()
  if (!version) {
    LogError(new Error('[checkForceUpdate] The installed version is not known'))
    return
  }
  const minimum = fixVersionIfNeeded(getMinimumVersion(minimumIos, minimumAndroid) ?? '')
  const installed = fixVersionIfNeeded(version)
  if (!valid(minimum) || !valid(installed) || !lt(installed, minimum)) return

  AppAnalytics.getInstance().logEvent('View_force_update_popup')
  Alert.confirm({
    id: FORCED_UPDATE_ALERT,
    title: I18n.t('Errors_UpdateRequiredTitle'),
    body: I18n.t('Errors_UpdateRequiredSubtitle'),
    isCancelHidden: true,
    shouldCloseOnBackdropPress: false,
    submit: {
      title: I18n.t('Common_Update'),
      onPress: () => {
        openStoreURL()
        setTimeout(() => checkForceUpdate(), CHECK_AGAIN_DELAY)
      },
    },
  })
}
