import { Struct } from 'superstruct'

/**
 * Takes one value that the service may send for another. superstruct's `coerce` makes an error for every value
 * that is not the one to replace, and long lists have thousands of those.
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
