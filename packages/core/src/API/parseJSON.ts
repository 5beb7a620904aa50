import { LogError } from '@core/Services/CrashReporting/Log'
import { outline } from '@core/Services/CrashReporting/outline'
import { create, type Failure, type Struct, StructError } from 'superstruct'

/** The failing field and rule without the values, to group reports of the same fault. */
function describe({ path, type, refinement }: Failure) {
  const field = path.map(key => (/^\d+$/.test(String(key)) ? '[]' : String(key))).join('.')
  return `Expected ${refinement ?? type} at "${field}"`
}

/**
 * Checks and converts a value by its schema. An invalid value is reported and returned unchanged, since screens cope
 * better with unexpected data than with none.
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

/** Throws if the text is not valid JSON. */
export function parseJSONString<Data, Schema>(
  text: string,
  schema: Struct<Data, Schema>,
  messagePrefix: string,
  fingerprint?: string[],
): Data {
  return parseJSON(JSON.parse(text), schema, messagePrefix, fingerprint)
}
