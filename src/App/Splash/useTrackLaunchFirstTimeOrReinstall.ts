import { Config } from '@core/Config/Config'
import { useMount } from '@core/DesignSystem/Hooks/useMount'
import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { LogError } from '@core/Services/CrashReporting/Log'
import { getPreviousOpenAppVersion } from '@core/Storage/AppVersion'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { useTrackAppLaunchStore } from '../Navigation/useTrackAppLaunchStore'

const { LaunchFirstTime, LaunchFirstTimeOnDevice, NumberOfTimesAppLaunched } = SyncStorageKey

const checkWasUsedBefore = () =>
  SyncStorage.getBool(LaunchFirstTimeOnDevice) ||
  SyncStorage.getNumber(NumberOfTimesAppLaunched) > 0 ||
  getPreviousOpenAppVersion() !== undefined

// Written out, since the date library and the browser's own names would both delay the very first screen.
const WEEKDAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday']
const getDateDigits = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(part => `${part}`.padStart(2, '0')).join('')

function logFirstLaunch() {
  const analytics = AppAnalytics.getInstance()
  const today = new Date()
  analytics.setUserProperties({
    is_first_launch: true,
    cohort_date: getDateDigits(today),
    cohort_dow: WEEKDAYS[today.getDay()],
    is_alt_store_apk: Config.isAltStoreAPK,
  })
  analytics.logEvent('launch_first_time')
}

/** The secure store may remain after the app is removed: then this is a reinstallation and not a first launch. */
async function trackLaunch() {
  const wasUsedBefore = checkWasUsedBefore()
  SyncStorage.incrementNumber(NumberOfTimesAppLaunched)
  const isRecorded = Boolean(await SInfoStorage.getItem(LaunchFirstTime))
  const isFirstLaunch = !isRecorded && !wasUsedBefore

  useTrackAppLaunchStore.getState().setIsFirstTime(isFirstLaunch)
  if (isFirstLaunch) logFirstLaunch()
  else if (isRecorded && !wasUsedBefore) AppAnalytics.getInstance().logEvent('reinstall')
  if (!isRecorded) await SInfoStorage.setItem(LaunchFirstTime, 'true')
  SyncStorage.setBool(LaunchFirstTimeOnDevice, true)
}

/** Runs once, when the component mounts. `onDone` is called even if the storage cannot be read. */
export function useTrackLaunchFirstTimeOrReinstall(onDone: () => void) {
  useMount(() => {
    trackLaunch().catch(LogError).then(onDone)
  })
}
