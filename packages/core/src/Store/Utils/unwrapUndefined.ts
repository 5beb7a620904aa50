import { LogError } from '@core/Services/CrashReporting/Log'

/** For values that must exist. A missing one is reported and returned, and the caller's request then fails. */
export function unwrapUndefined<Value>(value: Value | undefined): Value {
  if (value === undefined) LogError(new Error('Called unwrapUndefined with undefined value.'))
  return value as Value
}
