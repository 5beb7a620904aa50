import { Seconds } from '@core/Config/Seconds'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

let daysSinceLastLaunch: number | undefined

/** Whole days between this start and the last one; 0 for the first. Each start is stored once. */
export function calculateDaysSinceLastLaunch(): number {
  if (daysSinceLastLaunch === undefined) {
    const last = SyncStorage.getNumber(SyncStorageKey.LastLaunchTimestamp)
    // Without the date library, which would delay the first screen.
    const now = Math.floor(Date.now() / 1000)
    SyncStorage.setNumber(SyncStorageKey.LastLaunchTimestamp, now)
    daysSinceLastLaunch = last ? Math.floor((now - last) / Seconds.InDay) : 0
  }
  return daysSinceLastLaunch
}

const LONG_ABSENCE = 45

/** After such a long absence the user is welcomed back first. */
export const checkIsBackAfterLongTime = () => calculateDaysSinceLastLaunch() >= LONG_ABSENCE
