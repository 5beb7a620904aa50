import type { APIResponse } from './types'

/** A response for results from local data. */
export function createAPIResponse<Data>(
  data: Data,
  status = 200,
  headers: Record<string, string> = {},
  method = 'GET',
  logPath = '',
): APIResponse<Data> {
  return { method, logPath, status, headers, data }
}
