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

/** The text of the selected pages. Sent without the usual time limit and retries, since it may take minutes. */
export async function extractPDFText({ uri, name, pageIndices }: Document): Promise<string> {
  const form = new FormData()
  await appendFile(form, { uri, name, type: 'application/pdf' }, 'file')
  for (const index of pageIndices) form.append('page_indices[]', String(index))

  const token = await TokenStorage.get()
  const response = await postForm({
    url: `${getApiUrl()}/artifacts/extract_text`,
    form,
    headers: { Accept: 'application/json', ...(token && { Authorization: `Bearer ${token}` }) },
  }).catch(() => {
    throw new ExtractPDFTextError('network')
  })
  const body = await response.text()
  if (!response.ok) {
    const reason = response.status === 422 ? 'pdf_invalid' : 'unknown'
    throw new ExtractPDFTextError(reason, readMessage(body))
  }
  const { text } = parseJSONString(body, ExtractPDFTextAPIResponseSchema, '[extractPDFText]')
  if (text.trim() === '') throw new ExtractPDFTextError('pdf_text_extraction_empty')
  return text
}

function readMessage(body: string): string | undefined {
  try {
    const { error } = JSON.parse(body)
    return error?.body || error?.title || undefined
  } catch {
    return undefined
  }
}
