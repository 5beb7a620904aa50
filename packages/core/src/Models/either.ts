import { Struct } from 'superstruct'

/**
 * One of two kinds of record, told apart by a field that only the first has with this value. A `union` checks each
 * record against both kinds, and what it reports does not name the field that failed.
 */
export function either<First, Second>(
  field: string,
  value: string,
  first: Struct<First, unknown>,
  second: Struct<Second, unknown>,
): Struct<First | Second, null> {
  const choose = (record: unknown) =>
    typeof record === 'object' && record !== null && Reflect.get(record, field) === value ? first : second
  return new Struct({
    type: 'either',
    schema: null,
    entries: (record, context) => choose(record).entries(record, context),
    coercer: (record, context) => choose(record).coercer(record, context),
    validator: (record, context) => choose(record).validator(record, context),
  })
}
