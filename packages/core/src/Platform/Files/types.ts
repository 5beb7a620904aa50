type FileInfo =
  | {
      exists: true
      size: number
      /** In milliseconds. Browsers don't tell it. */
      lastModified?: number | null
    }
  | { exists: false }

/** A file, or a directory with the size of its content. */
export type DirectoryEntry = { name: string; size: number; files: number }

type DownloadOptions = {
  /** Milliseconds until the download fails. */
  timeout?: number
}

/** The app's own files, with URIs below one of the two directories. Directories are created when needed. */
export type Files = {
  /** Kept until the app is removed. Ends with a slash. */
  documentDirectory: string
  /** The system may delete its files. Ends with a slash. */
  cacheDirectory: string
  getInfo(uri: string): Promise<FileInfo>
  /** The direct content of a directory. Empty if it does not exist. */
  list(uri: string): Promise<DirectoryEntry[]>
  readText(uri: string): Promise<string>
  readBase64(uri: string): Promise<string>
  readBytes(uri: string): Promise<Uint8Array>
  writeText(uri: string, text: string): Promise<void>
  writeBase64(uri: string, base64: string): Promise<void>
  move(from: string, to: string): Promise<void>
  /** Deletes a file, or a directory with its content. Does nothing if it does not exist. */
  remove(uri: string): Promise<void>
  /** Rejects without leaving a file unless the service answers with success. */
  download(url: string, to: string, options?: DownloadOptions): Promise<void>
  /**
   * For a directory of files that can be downloaded again: they would fill the user's storage for backups. Does nothing
   * if it does not exist.
   */
  keepOutOfBackups(uri: string): Promise<void>
  /** An address for image views and players. */
  getSource(uri: string): Promise<string>
}
