import { define, type Struct } from 'superstruct'

export type ValueOf<Members> = Members[keyof Members]

/** Accepts exactly the values of a record. */
export function enumOf<const Members extends Record<string, string>>(
  members: Members,
): Struct<ValueOf<Members>, null> {
  const values = new Set<unknown>(Object.values(members))
  return define('enum', value => values.has(value) || `Expected one of ${[...values].join(', ')}`)
}
