import { isAPIError } from '@core/API/APIError'
import { getApiUrl } from '@core/API/APIStorage'
import { parseJSONString } from '@core/API/parseJSON'
import { postForm } from '@core/API/postForm'
import { TokenStorage } from '@core/API/TokenStorage'
import { appendFile } from '@core/Platform/FormFile'
import { array, number, string, type } from 'superstruct'

const ExtractPDFTextAPIResponseSchema = type({
  url: string(),
  text: string(),
  pages_count: number(),
  extracted_page_indices: array(number()),
})

type ExtractPDFTextErrorReason = 'network' | 'pdf_invalid' | 'unknown' | 'pdf_text_extraction_empty'

export class ExtractPDFTextError extends Error {
  override readonly name = 'ExtractPDFTextError'
  constructor(
    readonly reason: ExtractPDFTextErrorReason,
    /** The service's explanation in the user's language. */
    readonly serverMessage?: string,
  ) {
    super(`ExtractPDFTextError: ${reason}`)
  }
}

type Document = { uri: string; name: string; pageIndices: readonly number[] }

function toExtractError(error: unknown) {
  if (!isAPIError(error)) return new ExtractPDFTextError('network')
  const { status, isInternal, message, title } = error
  const reason = status === 422 ? 'pdf_invalid' : 'unknown'
  return new ExtractPDFTextError(reason, isInternal ? message || title : undefined)
}

/** The text of the selected pages. Sent without the usual time limit, since it may take minutes. */
export async function extractPDFText({ uri, name, pageIndices }: Document): Promise<string> {
  const form = new FormData()
  await appendFile(form, { uri, name, type: 'application/pdf' }, 'file')
  for (const index of pageIndices) form.append('page_indices[]', String(index))

  const token = await TokenStorage.get()
  const response = await postForm({
    url: `${getApiUrl()}/artifacts/extract_text`,
    form,
    headers: { Accept: 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
  }).catch(error => {
    throw toExtractError(error)
  })
  const { text } = parseJSONString(await response.text(), ExtractPDFTextAPIResponseSchema, '[extractPDFText]')
  if (text.trim() === '') throw new ExtractPDFTextError('pdf_text_extraction_empty')
  return text
}
