import { isRecord } from '@core/Utils/isRecord'

const DISK_FULL =
  /NSCocoaErrorDomain Code=640|volume .+ out of space|No space left on device|\bENOSPC\b|\bSQLITE_FULL\b|database or disk is full|\bdisk full\b|\bQuotaExceededError\b|quota (has been )?exceeded/i

/** The names of the phones' key-value store in stack traces and messages. */
const STORE =
  /@react-native-async-storage\/async-storage|\bAsyncStorage\b|\bRNCAsyncStorage\b|manifest file|manifest\.json/i

const getList = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

function toJSON(value: unknown) {
  try {
    return JSON.stringify(value)
  } catch {
    return undefined
  }
}

/** The messages and stack frames in a crash report. */
function getExceptionTexts(exception: unknown): unknown[] {
  if (!isRecord(exception)) return []
  return getList(exception.values).flatMap(entry => {
    if (!isRecord(entry)) return []
    const frames = isRecord(entry.stacktrace) ? getList(entry.stacktrace.frames) : []
    return [
      entry.type,
      entry.value,
      ...frames.flatMap(frame =>
        isRecord(frame) ? [frame.abs_path, frame.filename, frame.function, frame.module] : [],
      ),
    ]
  })
}

function getText(error: unknown): string {
  if (typeof error === 'string') return error
  if (!isRecord(error)) return ''
  // Ignores the stacks of the app's own errors, which contain the names of the store's files.
  const stack = error instanceof Error ? undefined : error.stack
  return [error.name, error.message, stack, ...getExceptionTexts(error.exception), toJSON(error)]
    .filter(text => typeof text === 'string')
    .join('\n')
}

/**
 * Whether an error or a crash report was caused by a full disk. If it does not come from the key-value store itself, it
 * must mention that store.
 */
export function isAsyncStorageDiskFullError(error: unknown, { fromAsyncStorageWrite = false } = {}) {
  const text = getText(error)
  return DISK_FULL.test(text) && (fromAsyncStorageWrite || STORE.test(text))
}
