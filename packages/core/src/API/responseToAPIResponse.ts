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

/** A proxy, or the sign-in page of a public network, has answered for the service. */
const PAGE = /^\s*</

/** Undefined for an empty body and for one that is no JSON. */
function readJSON(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    return undefined
  }
}

/** The answer with its data checked by the schema. Data that a schema needs and that is missing is an error. */
export async function responseToAPIResponse<Data, Schema>(
  method: string,
  logPath: string,
  response: Response,
  schema?: Struct<Data, Schema>,
): Promise<APIResponse<Data>> {
  const { status } = response
  const headers = getHTTPHeaders(response)
  const prefix = `[${method}][${logPath}]`
  // Not `response.json()`: a connection that breaks off must fail the attempt, not look like an empty answer.
  const text = await response.text()
  const value = readJSON(text)

  if (PAGE.test(text) || (value === undefined && schema && !is(undefined, schema))) {
    // The user reads the title; the reason is for the log of requests.
    const title = CoreI18n.t('Errors_SomethingWentWrong')
    const data = `${prefix} API returned an empty response, but the schema is defined`
    throw new APIError({ title, data, status, headers, isInternal: true })
  }
  const data =
    value === undefined || !schema
      ? (value as Data)
      : parseJSON(value, schema, prefix, [normalizePathForLogging(logPath)])
  return { method, logPath, status, headers, data }
}
