import { LogError } from '@core/Services/CrashReporting/Log'
import { outline } from '@core/Services/CrashReporting/outline'
import { create, type Failure, type Struct, StructError } from 'superstruct'

/** The failing field and rule without the values, so that reports of one fault stand together. */
function describe({ path, type, refinement }: Failure) {
  const field = path.map(key => (/^\d+$/.test(String(key)) ? '[]' : String(key))).join('.')
  return `Expected ${refinement ?? type} at "${field}"`
}

/**
 * The value checked and coerced by a schema. A value that fails is reported and given back as it came:
 * readers do better with unexpected data than with none.
 */
export function parseJSON<Data, Schema>(
  value: unknown,
  schema: Struct<Data, Schema>,
  messagePrefix: string,
  fingerprint: string[] = [],
): Data {
  try {
    return create(value, schema)
  } catch (error) {
    const failures = error instanceof StructError ? error.failures() : []
    const message = error instanceof StructError ? describe(error) : String(error)
    LogError(new Error(`${messagePrefix}[SchemaValidationFailed] ${message}`), {
      fingerprint: [...fingerprint, message],
      extra: {
        json: outline(value),
        failures: JSON.stringify(failures.map(({ type, refinement, path }) => ({ type, refinement, path }))),
      },
    })
    return value as Data
  }
}

/** Throws when the text is no JSON. */
export function parseJSONString<Data, Schema>(
  text: string,
  schema: Struct<Data, Schema>,
  messagePrefix: string,
  fingerprint?: string[],
): Data {
  return parseJSON(JSON.parse(text), schema, messagePrefix, fingerprint)
}
