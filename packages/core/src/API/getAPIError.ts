import { CoreI18n } from '@core/Localisation/CoreI18n'
import { isRecord } from '@core/Models/isRecord'
import { APIError } from './APIError'
import { getHTTPHeaders } from './getHTTPHeaders'

/** The service's own words: `{error: "title"}` or `{error: {title, body}}`. */
function getOwnWords(data: unknown) {
  const error = isRecord(data) ? data.error : undefined
  if (typeof error === 'string') return { title: error }
  if (isRecord(error) && typeof error.title === 'string') {
    return { title: error.title, message: typeof error.body === 'string' ? error.body : undefined }
  }
  return undefined
}

/** The error of an answer that is no success, whatever its body holds. */
export async function getAPIError(response: Response): Promise<APIError> {
  const { status } = response
  const headers = getHTTPHeaders(response)
  // A proxy answers with a page of its own. What the parser says of it is nothing for people.
  const data: unknown = await response.json().catch(() => ({}))
  const words = getOwnWords(data)
  if (words) return new APIError({ ...words, status, headers, data, isInternal: true })
  const title = `${CoreI18n.t('Errors_SomethingWentWrong')} (${status})`
  return new APIError({ title, status, headers, data })
}
