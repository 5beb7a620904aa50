import type { DeckId } from '@core/Models/Deck'
import { files } from '@core/Platform/Files'
import { LogError } from '@core/Services/CrashReporting/Log'
import PQueue from 'p-queue'

const getRoot = () => `${files.documentDirectory}attachments/`

/** Seconds matter less here than that study goes on beside it. */
const DOWNLOADS_AT_ONCE = 4
const LONGEST_DOWNLOAD = 60_000

const MEDIA_TYPES: Record<string, string> = {
  svg: 'image/svg+xml',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  gif: 'image/gif',
  webp: 'image/webp',
  wav: 'audio/wav',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  ogg: 'audio/ogg',
}

const getExtension = (text: string) => /\.(\w+)(?:[?#].*)?$/.exec(text)?.[1]?.toLowerCase() ?? 'bin'

/** Two rounds of 32 bits: addresses are longer than a file's name may be. */
function hash(text: string) {
  const getHash = (seed: number) => {
    let value = seed
    for (let index = 0; index < text.length; index++) {
      value = Math.imul(value ^ text.charCodeAt(index), 0x01000193)
    }
    return (value >>> 0).toString(36)
  }
  return `${getHash(0x811c9dc5)}${getHash(0x9747b28c)}`
}

const getCachedDeckDirName = (deckId: DeckId) => String(deckId)

/** Where the copy of a file lies that a card of the deck shows or plays. */
const getLocalPath = (deckId: DeckId, url: string) =>
  `${getRoot()}${getCachedDeckDirName(deckId)}/${hash(url)}.${getExtension(url)}`

/** A picture or sound of a card, and the deck in which that card is. */
export type Attachment = { deckId: DeckId; url: string }

async function download({ deckId, url }: Attachment) {
  const path = getLocalPath(deckId, url)
  if ((await files.getInfo(path)).exists) return
  try {
    await files.download(url, path, { timeout: LONGEST_DOWNLOAD })
  } catch (error) {
    // The card can be studied without it. The next download of the deck tries again.
    LogError(error, { prefix: 'Attachments' })
  }
}

/** Copies of what cards show and play, in a folder for each deck. */
export const NoteAttachmentsCacheManager = {
  /** Downloads what is missing. */
  async cache(attachments: readonly Attachment[]) {
    const queue = new PQueue({ concurrency: DOWNLOADS_AT_ONCE })
    await queue.addAll(attachments.map(attachment => () => download(attachment)))
  },

  remove: (attachments: readonly Attachment[]) =>
    Promise.allSettled(attachments.map(({ deckId, url }) => files.remove(getLocalPath(deckId, url)))),

  /** Removes all of a deck's copies, or those of every deck. */
  clean: (deckId?: DeckId) =>
    files.remove(deckId === undefined ? getRoot() : `${getRoot()}${getCachedDeckDirName(deckId)}`),

  async countFiles(deckId: DeckId) {
    return (await files.list(`${getRoot()}${getCachedDeckDirName(deckId)}`)).length
  },

  /** Bytes of all copies. */
  async getSize() {
    const entries = await files.list(getRoot())
    return entries.reduce((sum, { size }) => sum + size, 0)
  },

  /** The file itself as an address, which pages without an origin can read too. */
  async getDataUri(deckId: DeckId, url: string): Promise<string | undefined> {
    const path = getLocalPath(deckId, url)
    if (!(await files.getInfo(path)).exists) return undefined
    const type = MEDIA_TYPES[getExtension(path)] ?? 'application/octet-stream'
    return `data:${type};base64,${await files.readBase64(path)}`
  },
}
