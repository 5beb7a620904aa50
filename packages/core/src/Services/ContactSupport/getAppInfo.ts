import { APIStorage } from '@core/API/APIStorage'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { appInfo } from '@core/Platform/AppInfo'
import { deviceInfo } from '@core/Platform/DeviceInfo'
import { describeBrowser } from '@core/Platform/DeviceInfo/describeBrowser'
import { IS_WEB } from '@core/Platform/Flags'

const getDevice = () =>
  `${CoreI18n.t('Settings_appInfo_device')}${deviceInfo.modelName}${deviceInfo.isEmulator ? ' (Emulator)' : ''}`

function getEnvironment() {
  const override = APIStorage.getApiUrlOverride()
  return `Env: ${APIStorage.getEnvironment()}${override ? `(${override})` : ''}`
}

/** The facts for support and testers, one per line. */
export function getAppInfo(userId: number | undefined): string {
  const { version, buildNumber } = appInfo
  const lines = [`${CoreI18n.t('Settings_appInfo_userID')}${userId ?? ''}`]
  if (IS_WEB) {
    lines.push(`OS: ${deviceInfo.systemName}`, `Browser: ${describeBrowser(deviceInfo.userAgent)}`)
  } else {
    lines.push(`${CoreI18n.t('Settings_appInfo_appVersion')}${version} (${buildNumber})`, getDevice())
    lines.push(`OS: ${deviceInfo.systemName} (${deviceInfo.systemVersion})`)
  }
  return [...lines, getEnvironment()].join('\n')
}
