import { Struct } from 'superstruct'

/**
 * One of two kinds of record, distinguished by a field that has this value only in the first. Unlike `union`, it checks
 * a record against one kind only, and its errors name the failing field.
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
