import { Struct } from 'superstruct'

/**
 * Replaces a certain value by another. superstruct's `coerce` creates an error for every value that needs no
 * replacement, which is slow for long lists.
 */
export const replaced = <Value, Schema>(
  struct: Struct<Value, Schema>,
  from: unknown,
  getValue: () => Value,
): Struct<Value, Schema> =>
  new Struct({
    ...struct,
    coercer: (value, context) => struct.coercer(value === from ? getValue() : value, context),
  })
