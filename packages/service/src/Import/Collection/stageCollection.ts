import { createZstdDecompress } from 'node:zlib'
import { create, record, string } from 'superstruct'
import { type Archive, damaged, tooNew } from '../Archive.ts'
import { LARGEST_MEDIA, readMedia } from '../readMedia.ts'
import type { StagedDecks, StagedSummary } from '../StagedDecks.ts'
import { stageNote } from '../stageNote.ts'
import { CollectionDatabase, readMediaList } from './CollectionDatabase.ts'
import { convertNote } from './convertNote.ts'
import { createDeckTree } from './createDeckTree.ts'
import { getNumber, readProtobuf } from './readProtobuf.ts'

const MB = 1024 * 1024
const LARGEST_COLLECTION = 2048 * MB
const LARGEST_LIST = 100 * MB
/** The newest form. For older programs, such a file also holds a note that asks for an update. */
const NEWEST = 'collection.anki21b'
const COLLECTIONS = [NEWEST, 'collection.anki21', 'collection.anki2']
const MEDIA_LIST = 'media'
const META = 'meta'
const LATEST_VERSION = 3

export const checkIsCollection = (archive: Archive) => COLLECTIONS.some(name => archive.has(name))

/** Reads a package or a whole collection, ".apkg" or ".colpkg". */
export async function stageCollection(
  archive: Archive,
  staged: StagedDecks,
  { name, workPath }: { name: string; workPath: string },
): Promise<StagedSummary> {
  if (archive.has(META)) {
    const version = getNumber(readProtobuf(await archive.read(META, { limit: MB })), 1)
    if (version > LATEST_VERSION) throw tooNew()
  }
  const collection = COLLECTIONS.find(file => archive.has(file))
  if (!collection) throw damaged()

  // In the newest form, all files but "meta" are packed twice.
  const isNewest = collection === NEWEST
  const media = await stageMedia(archive, staged, isNewest)
  await archive.extract(collection, workPath, {
    limit: LARGEST_COLLECTION,
    unpacker: isNewest ? createZstdDecompress() : undefined,
  })
  const db = new CollectionDatabase(workPath)
  try {
    const usedDecks = stageNotes(db, staged, media)
    return {
      source: 'imported_anki',
      decks: createDeckTree(db.readDeckNames(), usedDecks, name),
      ...staged.countNotes(),
    }
  } finally {
    db.close()
  }
}

type StagedFile = NonNullable<ReturnType<typeof readMedia>> & { id: number }
/** By the names that the notes use. Null for files that cards can't show. */
type StagedFiles = ReadonlyMap<string, StagedFile | null>

/** Stores the pictures and sounds. */
async function stageMedia(archive: Archive, staged: StagedDecks, isNewest: boolean): Promise<StagedFiles> {
  const media = new Map<string, StagedFile | null>()
  if (!archive.has(MEDIA_LIST)) return media
  const list = await archive.read(MEDIA_LIST, { limit: LARGEST_LIST, isPackedTwice: isNewest })
  const files = isNewest
    ? readMediaList(list).map((entry, index) => ({ ...entry, file: String(index) }))
    : Object.entries(create(JSON.parse(list.toString() || '{}'), record(string(), string()))).map(
        ([file, name]) => ({ file, name, size: archive.getSize(file) }),
      )
  for (const [index, { file, name, size }] of files.entries()) {
    if (!archive.has(file)) continue
    media.set(name.normalize(), null)
    if (size > LARGEST_MEDIA) continue
    const data = await archive.read(file, { limit: LARGEST_MEDIA, isPackedTwice: isNewest })
    const kind = readMedia(name, data)
    if (!kind) continue
    media.set(name.normalize(), { id: staged.addMedia({ ...kind, data }, index + 1), ...kind })
  }
  return media
}

/** Returns the decks that hold notes. */
function stageNotes(db: CollectionDatabase, staged: StagedDecks, media: StagedFiles) {
  const files = new Map([...media.values()].flatMap(file => (file ? [[file.id, file]] : [])))
  const collection = {
    createdAt: db.createdAt,
    types: db.readNoteTypes(),
    findMedia: (name: string, kind: 'image' | 'audio') => {
      const file = media.get(name.normalize())
      if (file === null) staged.leftOutMedia.add(name)
      return file?.type.startsWith(kind) ? file.id : undefined
    },
    getPictureSize: (id: number) => files.get(id) ?? { width: 0, height: 0 },
  }
  const usedDecks = new Set<number>()
  for (const note of db.readNotes()) {
    for (const converted of convertNote(note, collection)) {
      stageNote(staged, converted)
      usedDecks.add(converted.deckId)
    }
  }
  return usedDecks
}
