import { Config } from '@core/Config/Config'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { getDeviceLanguage } from '@core/Localisation/getDeviceLanguage'
import { appInfo } from '@core/Platform/AppInfo'
import { deviceInfo } from '@core/Platform/DeviceInfo'
import { IS_WEB, PLATFORM_OS } from '@core/Platform/Flags'
import { links } from '@core/Platform/Links'
import { selectUserAnalyticsId, selectUserCountryCode, selectUserId } from '@core/Store/Auth/AuthSelectors'
import { useAppSelector } from '@core/Store/Utils/useAppSelector'
import { useCallback } from 'react'

/** Standard base64 of the text in UTF-8. */
function encodeBase64(text: string) {
  return btoa(Array.from(new TextEncoder().encode(text), byte => String.fromCharCode(byte)).join(''))
}

/** Opens an e-mail to support that ends in what is known of the user's device. */
export function useContactSupportComposerBase() {
  const userId = useAppSelector(selectUserId)
  const analyticsId = useAppSelector(selectUserAnalyticsId)
  const country = useAppSelector(selectUserCountryCode)

  const openContactSupportBase = useCallback(async () => {
    const { modelName, systemName, systemVersion, userAgent } = deviceInfo
    const osVersion = IS_WEB ? userAgent : systemVersion
    const diagnostics = {
      id: userId,
      amplitude_id: analyticsId,
      app_language: getDeviceLanguage(),
      platform: PLATFORM_OS,
      version: appInfo.version,
      device_model: modelName,
      os: systemName,
      os_version: osVersion,
      country,
    }
    const body = CoreI18n.t('ContactUs_with_inquiry_id', {
      appVersion: appInfo.version,
      userId: userId ?? '',
      deviceModel: modelName,
      os: systemName,
      osVersion,
      encoded: encodeBase64(JSON.stringify(diagnostics)),
    })
    const subject = `${Config.appName} Support Request`

    try {
      await links.open(
        `mailto:${Config.supportEmail}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`,
      )
    } catch {
      throw new Error(CoreI18n.t('ContactUs_no_email_client'))
    }
  }, [userId, analyticsId, country])

  return { openContactSupportBase }
}
