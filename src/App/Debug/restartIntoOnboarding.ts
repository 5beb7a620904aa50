import { LogError } from '@core/Services/CrashReporting/Log'
import { restartApp } from '@core/Services/Restart/restartApp'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** Shows the onboarding again without a sign-out. */
export function restartIntoOnboarding() {
  SInfoStorage.setItem(SyncStorageKey.onboardingComplete, 'false').catch(LogError).finally(restartApp)
}
