import { define, type Struct } from 'superstruct'

export type ValueOf<Members> = Members[keyof Members]

/** Accepts exactly the wire values of a record of named members. */
export function enumOf<const Members extends Record<string, string>>(
  members: Members,
): Struct<ValueOf<Members>, null> {
  const values = new Set<unknown>(Object.values(members))
  return define('enum', value => values.has(value) || `Expected one of ${[...values].join(', ')}`)
}
