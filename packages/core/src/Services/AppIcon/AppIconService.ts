import { AppIcon as AppIconChanger } from '@core/Platform/AppIcon'
import { IS_ANDROID } from '@core/Platform/Flags'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

export const AppIcon = { default: 'default', white: 'white' } as const
export type AppIcon = (typeof AppIcon)[keyof typeof AppIcon]

/** The app's icon on the home screen. Stores the last one that the system has accepted. */
export const AppIconService = {
  getAppIcon(): AppIcon {
    const stored = SyncStorage.get(SyncStorageKey.AppIcon)
    return Object.values(AppIcon).find(icon => icon === stored) ?? AppIcon.default
  },

  /** Never rejects: if the system refuses, the error is reported and the icon stays. */
  async setAppIcon(icon: AppIcon) {
    try {
      await AppIconChanger.change(icon === AppIcon.default ? null : icon)
      if (icon === AppIcon.default) await SyncStorage.remove(SyncStorageKey.AppIcon)
      else await SyncStorage.set(SyncStorageKey.AppIcon, icon)
    } catch (error) {
      LogError(error, { prefix: 'AppIconService' })
    }
  },

  /**
   * Restores the default icon on Android, which no longer offers the choice but may have one from an earlier version.
   */
  async resetAppIconIfNeeded() {
    if (IS_ANDROID && AppIconService.getAppIcon() !== AppIcon.default) {
      await AppIconService.setAppIcon(AppIcon.default)
    }
  },
}
