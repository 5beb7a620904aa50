import type { CrashEvent, CrashHint } from '@core/Services/CrashReporting/types'
import { isAsyncStorageDiskFullError } from '@core/Storage/isAsyncStorageDiskFullError'
import { isExpectedATTTrackingRestrictionError } from './trackingErrors'

/** Full disks and users who forbid tracking are no faults of the app: their events are dropped. */
export function beforeSend(event: CrashEvent, hint: CrashHint): CrashEvent | null {
  const texts = [hint.originalException, event.message, ...event.exception.values.map(({ value }) => value)]
  const isExpected = isAsyncStorageDiskFullError(event) || texts.some(isExpectedATTTrackingRestrictionError)
  return isExpected ? null : event
}
