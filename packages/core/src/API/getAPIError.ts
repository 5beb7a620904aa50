import { CoreI18n } from '@core/Localisation/CoreI18n'
import { isRecord } from '@core/Utils/isRecord'
import { APIError } from './APIError'
import { getHTTPHeaders } from './getHTTPHeaders'

/** Reads the service's message for the user: `{error: "title"}` or `{error: {title, body}}`. */
function getOwnWords(data: unknown) {
  const error = isRecord(data) ? data.error : undefined
  if (typeof error === 'string') return { title: error }
  if (isRecord(error) && typeof error.title === 'string') {
    return { title: error.title, message: typeof error.body === 'string' ? error.body : undefined }
  }
  return undefined
}

/** The error of an unsuccessful answer, whatever its body contains. */
export async function getAPIError(response: Response): Promise<APIError> {
  const { status } = response
  const headers = getHTTPHeaders(response)
  // Proxies answer with their own pages, and the parser's error would not help the user.
  const data: unknown = await response.json().catch(() => ({}))
  const words = getOwnWords(data)
  if (words) return new APIError({ ...words, status, headers, data, isInternal: true })
  const title = `${CoreI18n.t('Errors_SomethingWentWrong')} (${status})`
  return new APIError({ title, status, headers, data })
}
