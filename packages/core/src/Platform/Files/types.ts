type FileInfo = { exists: true; size: number } | { exists: false }

/** A file, or a directory with all that it holds. */
export type DirectoryEntry = { name: string; size: number; files: number }

type DownloadOptions = {
  /** Milliseconds after which the download fails. */
  timeout?: number
}

/** Files of the app's own, named by URIs below one of the two directories. Directories come by themselves. */
export type Files = {
  /** Kept until the app is removed. Ends with a slash. */
  documentDirectory: string
  /** The system may empty it. Ends with a slash. */
  cacheDirectory: string
  getInfo(uri: string): Promise<FileInfo>
  /** What lies directly in a directory. Nothing in one that is missing. */
  list(uri: string): Promise<DirectoryEntry[]>
  readText(uri: string): Promise<string>
  readBase64(uri: string): Promise<string>
  readBytes(uri: string): Promise<Uint8Array>
  writeText(uri: string, text: string): Promise<void>
  writeBase64(uri: string, base64: string): Promise<void>
  move(from: string, to: string): Promise<void>
  /** Removes a file, or a directory with all it holds. A missing one is no error. */
  remove(uri: string): Promise<void>
  /** Rejects, leaving no file, unless the service answers with success. */
  download(url: string, to: string, options?: DownloadOptions): Promise<void>
  /** An address from which an image view or a player can load the file. */
  getSource(uri: string): Promise<string>
}
