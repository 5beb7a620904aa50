import { saveBlob } from './saveBlob'
import type { SaveFile } from './types'

/**
 * The browser chooses the folder. Downloaded by `fetch` first, since a link would open an error page instead of the
 * app.
 */
export const saveFile: SaveFile = async ({ url, name }) => {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`Downloading the file failed with status ${response.status}`)
  saveBlob(await response.blob(), name)
  return true
}
