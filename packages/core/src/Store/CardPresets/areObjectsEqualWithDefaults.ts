import isEqual from 'fast-deep-equal'

type Values = Readonly<Record<string, unknown>>

/** Compares field by field. One that is null or missing has its default value. */
export const areObjectsEqualWithDefaults = (a: Values, b: Values, defaults: Values): boolean =>
  [...new Set([defaults, a, b].flatMap(Object.keys))].every(key =>
    // Within a reducer the same record has another identity in each place.
    isEqual(a[key] ?? defaults[key], b[key] ?? defaults[key]),
  )
