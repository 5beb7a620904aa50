import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { DateService } from './DateService'

let daysSinceLastLaunch: number | undefined

/** Whole days between this start and the one before; 0 for the first. Each start is noted once. */
export function calculateDaysSinceLastLaunch(): number {
  if (daysSinceLastLaunch === undefined) {
    const last = SyncStorage.getNumber(SyncStorageKey.LastLaunchTimestamp)
    const now = DateService.getDateUnix()
    SyncStorage.setNumber(SyncStorageKey.LastLaunchTimestamp, now)
    daysSinceLastLaunch = last ? Math.floor((now - last) / SECONDS_PER_DAY) : 0
  }
  return daysSinceLastLaunch
}

const SECONDS_PER_DAY = 24 * 60 * 60
const LONG_ABSENCE = 45

/** Whoever was away for so long is greeted first. */
export const checkIsBackAfterLongTime = () => calculateDaysSinceLastLaunch() >= LONG_ABSENCE
