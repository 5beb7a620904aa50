import type { CrashEvent, CrashHint } from '@core/Platform/CrashKit/types'
import { isAsyncStorageDiskFullError } from '@core/Storage/isAsyncStorageDiskFullError'
import { isRecord } from '@core/Utils/isRecord'

const TRACKING_RESTRICTED: unknown[] = [
  '@track_restricted',
  'Tracking restricted',
  'Error: Tracking restricted',
]

function isExpectedATTTrackingRestrictionError(value: unknown): boolean {
  const texts = isRecord(value) ? [value.code, value.message] : [value]
  return texts.some(text => TRACKING_RESTRICTED.includes(text))
}

/** Drops reports about full disks and blocked tracking, which are no faults of the app. */
export function beforeSend(event: CrashEvent, hint: CrashHint): CrashEvent | null {
  const texts = [hint.originalException, event.message, ...event.exception.values.map(({ value }) => value)]
  const isExpected = isAsyncStorageDiskFullError(event) || texts.some(isExpectedATTTrackingRestrictionError)
  return isExpected ? null : event
}
