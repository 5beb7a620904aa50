import { Directory } from 'expo-file-system'
import { files } from '../Files'
import type { SaveFile } from './types'

const DOWNLOAD_TIMEOUT = 90_000

const checkIsCancelled = (error: unknown) =>
  error instanceof Error && /cancel/i.test(`${'code' in error ? error.code : ''} ${error.message}`)

export const saveFile: SaveFile = async ({ url, name, type }) => {
  const downloaded = `${files.cacheDirectory}exports/${encodeURIComponent(name)}`
  try {
    await files.download(url, downloaded, { timeout: DOWNLOAD_TIMEOUT })
    const directory = await Directory.pickDirectoryAsync()
    directory.createFile(name, type).write(await files.readBytes(downloaded))
    return true
  } catch (error) {
    if (checkIsCancelled(error)) return false
    throw error
  } finally {
    await files.remove(downloaded)
  }
}
