import type { DeckId } from '@core/Models/Deck'
import { files } from '@core/Platform/Files'
import { generateUUID } from '@core/Platform/UUID'
import { LogError } from '@core/Services/CrashReporting/Log'
import PQueue from 'p-queue'

const getRoot = () => `${files.documentDirectory}attachments/`
/** For cards that are about to be studied, of downloaded decks or not. The system may empty it. */
const getRootAhead = () => `${files.cacheDirectory}attachments/`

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

/** How drawings begin, in base64: those of addresses without an extension are shown only under their own type. */
const DRAWING = /^(?:PHN2Z|PD94bW)/

function getMediaType(path: string, base64: string) {
  const type = MEDIA_TYPES[getExtension(path)]
  return type ?? (DRAWING.test(base64) ? MEDIA_TYPES.svg : 'application/octet-stream')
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

const getFileName = (url: string) => `${hash(url)}.${getExtension(url)}`

const getCachedDeckDirName = (deckId: DeckId) => String(deckId)

/** Where the copy of a file lies that a card of the deck shows or plays. */
const getLocalPath = (deckId: DeckId, url: string) =>
  `${getRoot()}${getCachedDeckDirName(deckId)}/${getFileName(url)}`

const getPathAhead = (url: string) => `${getRootAhead()}${getFileName(url)}`

/** A picture or sound of a card, and the deck in which that card is. */
export type Attachment = { deckId: DeckId; url: string }

async function findCopy({ deckId, url }: Attachment) {
  for (const path of [getLocalPath(deckId, url), getPathAhead(url)]) {
    const info = await files.getInfo(path)
    if (info.exists && info.size > 0) return { path, size: info.size }
  }
  return undefined
}

/** Cards show pictures of other sites too, and those vanish. */
async function checkIsGone(url: string) {
  try {
    return [404, 410].includes((await fetch(url, { method: 'HEAD' })).status)
  } catch {
    return false
  }
}

/** Counts how often all copies were removed: none that was on its way then may come after it. */
let cleanings = 0

async function download(url: string, path: string, checkIsWanted: () => boolean) {
  // Cards are shown meanwhile, and half a picture would pass for the whole.
  const partialPath = `${files.cacheDirectory}downloads/${generateUUID()}`
  try {
    await files.download(url, partialPath, { timeout: LONGEST_DOWNLOAD })
    await (checkIsWanted() ? files.move(partialPath, path) : files.remove(partialPath))
  } catch (error) {
    // An empty copy stands for a file that will never come, or the deck would be downloaded again and again.
    if ((await checkIsGone(url)) && checkIsWanted()) await files.writeText(path, '')
    // The card can be studied without it. The next download of the deck tries again.
    else LogError(error, { prefix: 'Attachments' })
  }
}

type Downloads = {
  getPath: (attachment: Attachment) => string
  checkHasCopy: (attachment: Attachment) => Promise<boolean>
  checkIsWanted?: () => boolean
}

async function downloadMissing(
  attachments: readonly Attachment[],
  { getPath, checkHasCopy, checkIsWanted = () => true }: Downloads,
) {
  const cleaningsBefore = cleanings
  const checkIsStillWanted = () => cleanings === cleaningsBefore && checkIsWanted()
  await new PQueue({ concurrency: DOWNLOADS_AT_ONCE }).addAll(
    attachments.map(attachment => async () => {
      if (!checkIsStillWanted() || (await checkHasCopy(attachment))) return
      await download(attachment.url, getPath(attachment), checkIsStillWanted)
    }),
  )
}

/** Removes the copies that are no part of a deck's download. */
async function cleanAhead() {
  cleanings += 1
  await files.remove(getRootAhead())
}

/** Copies of what cards show and play, in a folder for each deck. */
export const NoteAttachmentsCacheManager = {
  /** Downloads what is missing, for as long as it is wanted. */
  async cache(attachments: readonly Attachment[], checkIsWanted: () => boolean) {
    const getPath = ({ deckId, url }: Attachment) => getLocalPath(deckId, url)
    const checkHasCopy = async (attachment: Attachment) => (await files.getInfo(getPath(attachment))).exists
    await downloadMissing(attachments, { getPath, checkHasCopy, checkIsWanted })
  },

  /** Downloads what is missing for cards whose turn is near. These copies are no part of a deck's download. */
  async cacheAhead(attachments: readonly Attachment[]) {
    await downloadMissing(attachments, {
      getPath: ({ url }) => getPathAhead(url),
      checkHasCopy: async attachment => (await findCopy(attachment)) !== undefined,
    })
  },

  cleanAhead,

  remove: (attachments: readonly Attachment[]) =>
    Promise.allSettled(attachments.map(({ deckId, url }) => files.remove(getLocalPath(deckId, url)))),

  /** Removes all of a deck's copies, or every copy. */
  async clean(deckId?: DeckId) {
    if (deckId !== undefined) return files.remove(`${getRoot()}${getCachedDeckDirName(deckId)}`)
    await cleanAhead()
    await files.remove(getRoot())
  },

  async countFiles(deckId: DeckId) {
    return (await files.list(`${getRoot()}${getCachedDeckDirName(deckId)}`)).length
  },

  /** The folders of all decks. */
  list: () => files.list(getRoot()),

  /** Bytes of all copies. */
  async getSize() {
    const entries = await NoteAttachmentsCacheManager.list()
    return entries.reduce((sum, { size }) => sum + size, 0)
  },

  /** The file itself as an address, which pages without an origin can read too. Nothing for one of more bytes. */
  async getDataUri(
    deckId: DeckId,
    url: string,
    mostBytes = Number.POSITIVE_INFINITY,
  ): Promise<string | undefined> {
    const copy = await findCopy({ deckId, url })
    if (!copy || copy.size > mostBytes) return undefined
    try {
      const base64 = await files.readBase64(copy.path)
      return `data:${getMediaType(copy.path, base64)};base64,${base64}`
    } catch (error) {
      // It can be removed at any time. The card is shown all the same.
      LogError(error, { prefix: 'Attachments' })
      return undefined
    }
  },
}
