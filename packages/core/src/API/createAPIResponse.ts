import type { APIResponse } from './types'

/** A response without a request, for results made from local data. */
export function createAPIResponse<Data>(
  data: Data,
  status = 200,
  headers: Record<string, string> = {},
  method = 'GET',
  logPath = '',
): APIResponse<Data> {
  return { method, logPath, status, headers, data }
}
