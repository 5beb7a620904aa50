import type { DirectoryEntry, Files } from './types'

const ROOT = 'app-files:/'

/** The app's own files are in the browser's private file system. Other URIs are blobs and web addresses. */
const isOwn = (uri: string) => uri.startsWith(ROOT)

async function getDirectory(segments: string[], create: boolean) {
  let directory = await navigator.storage.getDirectory()
  for (const segment of segments) directory = await directory.getDirectoryHandle(segment, { create })
  return directory
}

function split(uri: string) {
  const segments = uri.slice(ROOT.length).split('/').filter(Boolean)
  const name = segments.pop()
  if (!isOwn(uri) || !name) throw new Error(`"${uri}" names no file of the app`)
  return { segments, name }
}

async function read(uri: string): Promise<Blob> {
  if (!isOwn(uri)) {
    const response = await fetch(uri)
    if (!response.ok) throw new Error(`Reading "${uri}" failed with status ${response.status}`)
    return response.blob()
  }
  const { segments, name } = split(uri)
  const directory = await getDirectory(segments, false)
  return (await directory.getFileHandle(name)).getFile()
}

async function write(uri: string, content: Blob | string) {
  const { segments, name } = split(uri)
  const directory = await getDirectory(segments, true)
  const writable = await (await directory.getFileHandle(name, { create: true })).createWritable()
  await writable.write(content)
  await writable.close()
}

const isMissing = (error: unknown) => error instanceof DOMException && error.name === 'NotFoundError'

async function remove(uri: string) {
  if (!isOwn(uri)) return
  const { segments, name } = split(uri)
  try {
    await (await getDirectory(segments, false)).removeEntry(name, { recursive: true })
  } catch (error) {
    if (!isMissing(error)) throw error
  }
}

async function listDirectory(directory: FileSystemDirectoryHandle): Promise<DirectoryEntry[]> {
  const entries: DirectoryEntry[] = []
  for await (const [name, handle] of directory.entries()) {
    if (handle instanceof FileSystemFileHandle) {
      entries.push({ name, size: (await handle.getFile()).size, files: 1 })
    } else if (handle instanceof FileSystemDirectoryHandle) {
      const inside = await listDirectory(handle)
      const size = inside.reduce((sum, entry) => sum + entry.size, 0)
      entries.push({ name, size, files: inside.reduce((sum, entry) => sum + entry.files, 0) })
    }
  }
  return entries
}

export const files: Files = {
  documentDirectory: `${ROOT}documents/`,
  cacheDirectory: `${ROOT}cache/`,

  getInfo: async uri => {
    try {
      return { exists: true, size: (await read(uri)).size }
    } catch (error) {
      if (isMissing(error)) return { exists: false }
      throw error
    }
  },
  list: async uri => {
    const { segments, name } = split(uri)
    try {
      return await listDirectory(await getDirectory([...segments, name], false))
    } catch (error) {
      if (isMissing(error)) return []
      throw error
    }
  },
  readText: async uri => (await read(uri)).text(),
  readBase64: async uri => {
    const file = await read(uri)
    return new Promise((resolve, reject) => {
      const reader = new FileReader()
      reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, ''))
      reader.onerror = () => reject(reader.error)
      reader.readAsDataURL(file)
    })
  },
  readBytes: async uri => new Uint8Array(await (await read(uri)).arrayBuffer()),
  writeText: write,
  writeBase64: async (uri, base64) => {
    const response = await fetch(`data:application/octet-stream;base64,${base64}`)
    await write(uri, await response.blob())
  },
  move: async (from, to) => {
    await write(to, await read(from))
    await remove(from)
  },
  remove,
  download: async (url, to, { timeout } = {}) => {
    const response = await fetch(url, { signal: timeout ? AbortSignal.timeout(timeout) : undefined })
    if (!response.ok) throw new Error(`Downloading "${url}" failed with status ${response.status}`)
    await write(to, await response.blob())
  },
  getSource: async uri => (isOwn(uri) ? URL.createObjectURL(await read(uri)) : uri),
}
