import type { SaveFile } from './types'

/** The browser knows where its downloads go. Fetched first: a link would open an error in place of the app. */
export const saveFile: SaveFile = async ({ url, name }) => {
  const response = await fetch(url)
  if (!response.ok) throw new Error(`Downloading the file failed with status ${response.status}`)
  const link = document.createElement('a')
  link.href = URL.createObjectURL(await response.blob())
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
  return true
}
