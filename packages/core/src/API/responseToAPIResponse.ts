import { CoreI18n } from '@core/Localisation/CoreI18n'
import { is, type Struct } from 'superstruct'
import { APIError } from './APIError'
import { getAPIError } from './getAPIError'
import { getHTTPHeaders } from './getHTTPHeaders'
import { normalizePathForLogging } from './normalizePathForLogging'
import { parseJSON } from './parseJSON'
import type { APIResponse } from './types'

export async function checkStatusCode(response: Response) {
  if (response.ok) return response
  throw await getAPIError(response)
}

/** Finds a page that came instead of the service's answer: from a proxy, or the sign-in of a public network. */
const PAGE = /^\s*</

/** Undefined for an empty body and for invalid JSON. */
function readJSON(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** The answer with its data checked by the schema. Missing data is an error if the schema needs it. */
export async function responseToAPIResponse<Data, Schema>(
  method: string,
  logPath: string,
  response: Response,
  schema?: Struct<Data, Schema>,
): Promise<APIResponse<Data>> {
  const { status } = response
  const headers = getHTTPHeaders(response)
  const prefix = `[${method}][${logPath}]`
  // Not `response.json()`, since a broken connection must fail instead of looking like an empty answer.
  const text = await response.text()
  const value = readJSON(text)
  // Android returns the part that arrived before the connection broke. The request is then repeated.
  if (schema && text && value === undefined && !PAGE.test(text)) throw new TypeError('The answer broke off')

  const isPage = PAGE.test(text)
  if (isPage || (value === undefined && schema && !is(undefined, schema))) {
    // The title is for the user, the data for the request log.
    const title = CoreI18n.t(isPage ? 'Errors_NoServerConnection_Title' : 'Errors_SomethingWentWrong')
    const data = `${prefix} API returned an empty response, but the schema is defined`
    throw new APIError({ title, data, status, headers, isInternal: true })
  }
  const data =
    value === undefined || !schema
      ? (value as Data)
      : parseJSON(value, schema, prefix, [normalizePathForLogging(logPath)])
  return { method, logPath, status, headers, data }
}
