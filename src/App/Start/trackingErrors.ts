const TRACKING_RESTRICTED = ['@track_restricted', 'Tracking restricted', 'Error: Tracking restricted']

const isOneOf = (values: string[], value: unknown): boolean =>
  typeof value === 'string' && values.includes(value)

function readField(value: unknown, field: 'code' | 'message'): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, field) : undefined
}

/** Somebody who forbids tracking is no fault of the app. */
export function isExpectedATTTrackingRestrictionError(value: unknown): boolean {
  return [value, readField(value, 'code'), readField(value, 'message')].some(text =>
    isOneOf(TRACKING_RESTRICTED, text),
  )
}
