const CODES = ['@track_restricted', '@track_not_determined', '@track_unknown']
const MESSAGES = ['Tracking restricted', 'Tracking not determined', 'Tracking unknown']
const TRACKING_RESTRICTED = ['@track_restricted', 'Tracking restricted', 'Error: Tracking restricted']

const isOneOf = (values: string[], value: unknown): boolean =>
  typeof value === 'string' && values.includes(value)

function readField(value: unknown, field: 'code' | 'message'): unknown {
  return typeof value === 'object' && value !== null ? Reflect.get(value, field) : undefined
}

/** Whether an error only says that the user has forbidden tracking. Such errors are not reported. */
export function isExpectedATTTrackingRestrictionError(value: unknown): boolean {
  return [value, readField(value, 'code'), readField(value, 'message')].some(text =>
    isOneOf(TRACKING_RESTRICTED, text),
  )
}

export function isExpectedATTAdvertisingError(value: unknown): boolean {
  return (
    isOneOf([...CODES, ...MESSAGES], value) ||
    isOneOf(CODES, readField(value, 'code')) ||
    isOneOf(MESSAGES, readField(value, 'message'))
  )
}
