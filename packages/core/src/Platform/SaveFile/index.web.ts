import { saveBlob } from './saveBlob'
import type { SaveFile } from './types'

/** The browser knows where its downloads go. Fetched first: a link would open an error in place of the app. */
export const saveFile: SaveFile = async ({ url, name }) => {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`Downloading the file failed with status ${response.status}`)
  saveBlob(await response.blob(), name)
  return true
}
