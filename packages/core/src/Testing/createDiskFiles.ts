import type { DirectoryEntry, Files } from '@core/Platform/Files/types'

const fs = jest.requireActual<typeof import('node:fs/promises')>('node:fs/promises')
const { tmpdir } = jest.requireActual<typeof import('node:os')>('node:os')
const { dirname, join } = jest.requireActual<typeof import('node:path')>('node:path')
const { mkdtempSync } = jest.requireActual<typeof import('node:fs')>('node:fs')

async function write(path: string, content: string | Uint8Array) {
  await fs.mkdir(dirname(path), { recursive: true })
  await fs.writeFile(path, content)
}

async function measure(directory: string, name: string): Promise<DirectoryEntry> {
  const path = join(directory, name)
  const stat = await fs.stat(path).catch(() => undefined)
  if (stat?.isFile()) return { name, size: stat.size, files: 1 }
  // The app may delete files while a test counts them: a missing folder counts as empty.
  const names = await fs.readdir(path).catch(() => [])
  const entries = await Promise.all(names.map(entry => measure(path, entry)))
  return {
    name,
    size: entries.reduce((sum, { size }) => sum + size, 0),
    files: entries.reduce((sum, { files }) => sum + files, 0),
  }
}

/** The app's files on the test machine's disk, for `jest.mock('@core/Platform/Files', …)`. */
export function createDiskFiles(): Files {
  const root = mkdtempSync(join(tmpdir(), 'tavo-files-'))
  return {
    documentDirectory: `${root}/documents/`,
    cacheDirectory: `${root}/cache/`,
    getInfo: path =>
      fs.stat(path).then(
        ({ size, mtimeMs }) => ({ exists: true, size, lastModified: mtimeMs }),
        () => ({ exists: false }),
      ),
    list: async path => {
      const names = await fs.readdir(path).catch(() => [])
      return Promise.all(names.map(name => measure(path, name)))
    },
    readText: path => fs.readFile(path, 'utf8'),
    readBytes: path => fs.readFile(path),
    readBase64: path => fs.readFile(path, 'base64'),
    writeText: write,
    writeBase64: (path, base64) => write(path, Buffer.from(base64, 'base64')),
    move: async (from, to) => {
      await fs.mkdir(dirname(to), { recursive: true })
      await fs.rename(from, to)
    },
    remove: path => fs.rm(path, { recursive: true, force: true }),
    download: async (url, path) => {
      const response = await fetch(url)
      if (!response.ok) throw new Error(`Downloading "${url}" failed with status ${response.status}`)
      await write(path, new Uint8Array(await response.arrayBuffer()))
    },
    keepOutOfBackups: async () => undefined,
    getSource: async path => path,
  }
}
