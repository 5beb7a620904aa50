import type { AnalyticsParameters } from './types'

export const SIGN_UP_EVENT = 'account_created'

export const isEmpty = (value: unknown) => value === undefined || value === null

/** Firebase accepts only texts, and null to delete a property. */
export const stringifyMapValues = (values: AnalyticsParameters) =>
  Object.fromEntries(
    Object.entries(values).map(([name, value]) => [name, isEmpty(value) ? null : String(value)]),
  )

/** Facebook accepts only texts and numbers. */
export const prepareFbAnalyticsParams = (values: AnalyticsParameters = {}): Record<string, string | number> =>
  Object.fromEntries(
    Object.entries(values)
      .filter(([, value]) => !isEmpty(value))
      .map(([name, value]) => [
        name,
        typeof value === 'string' || typeof value === 'number' ? value : JSON.stringify(value),
      ]),
  )
