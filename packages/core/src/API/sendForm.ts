import { GenericError } from '@core/DesignSystem/Alert/GenericError'
import { appendFile } from '@core/Platform/FormFile'
import type { FormFile } from '@core/Platform/FormFile/types'
import type { Struct } from 'superstruct'
import { getApiUrl } from './APIStorage'
import { getAPIError } from './getAPIError'
import { responseToAPIResponse } from './responseToAPIResponse'
import { TokenStorage } from './TokenStorage'
import type { APIResult } from './types'

type FormRequest<Data, Schema> = {
  path: string
  fields: Record<string, string>
  file: FormFile
  schema: Struct<Data, Schema>
  signal: AbortSignal
  /** Called with whole percents. */
  onProgress: (percent: number) => void
}

/** `fetch` doesn't tell how much has been sent. */
function send(url: string, token: string, form: FormData, { signal, onProgress }: Progress) {
  return new Promise<Response>((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('POST', url)
    request.setRequestHeader('Accept', 'application/json')
    request.setRequestHeader('Authorization', `Bearer ${token}`)
    request.upload.onprogress = ({ loaded, total }) => {
      if (total > 0) onProgress(Math.floor((loaded / total) * 100))
    }
    request.onload = () => resolve(new Response(request.responseText, { status: request.status }))
    request.onerror = () => reject(new TypeError('Network request failed'))
    request.onabort = () => reject(signal.reason)
    signal.addEventListener('abort', () => request.abort())
    request.send(form)
  })
}
type Progress = Pick<FormRequest<unknown, unknown>, 'signal' | 'onProgress'>

/** Uploads one file. Like every request it never rejects. */
export async function sendForm<Data, Schema>(request: FormRequest<Data, Schema>): Promise<APIResult<Data>> {
  try {
    const form = new FormData()
    for (const [name, value] of Object.entries(request.fields)) form.append(name, value)
    await appendFile(form, request.file)
    request.signal.throwIfAborted()
    const token = await TokenStorage.get()
    const response = await send(`${getApiUrl()}/${request.path}`, token ?? '', form, request)
    if (!response.ok) throw await getAPIError(response)
    return { response: await responseToAPIResponse('POST', request.path, response, request.schema) }
  } catch (error) {
    // How a platform words a broken connection is not meant for people.
    if (error instanceof TypeError) return { error: GenericError }
    return { error: error instanceof Error ? error : new Error(String(error)) }
  }
}
