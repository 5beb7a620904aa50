import { files } from '@core/Platform/Files'
import { ImportAPI } from '../ImportAPI'

const MARK = '\ufeff'

/** The text of a table. Spreadsheets also write other encodings than UTF-8, which phones don't know. */
export async function readTableText(uri: string): Promise<string> {
  const bytes = await files.readBytes(uri)
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes).replace(MARK, '')
  } catch {
    const { response, error } = await ImportAPI.decodeTable(await files.readBase64(uri))
    if (error) throw error
    return response.data.parts.join('')
  }
}
