import { mask, StructError } from 'superstruct'
import {
  MANIFEST_FILE,
  MEDIA_FILE,
  NOTES_FILE,
  PACKAGE_VERSION,
  type PackageManifest,
  PackageManifestSchema,
} from '../TavoPackage/PackageManifest.ts'
import { type PackageNote, PackageNoteSchema } from '../TavoPackage/PackageNote.ts'
import { type Archive, damaged, tooNew } from './Archive.ts'
import { LARGEST_MEDIA, readMedia } from './readMedia.ts'
import type { StagedDecks, StagedSummary } from './StagedDecks.ts'

const MB = 1024 * 1024
const LARGEST_MANIFEST = 50 * MB
const LARGEST_NOTES = 2048 * MB

export const checkIsTavoPackage = (archive: Archive) => archive.has(MANIFEST_FILE)

/** Reads what an export has written, ".ofc". It may have been changed on its way, so each line is checked. */
export async function stageTavoPackage(archive: Archive, staged: StagedDecks): Promise<StagedSummary> {
  const { decks, settings } = readManifest(await archive.read(MANIFEST_FILE, { limit: LARGEST_MANIFEST }))
  const media = await stageMedia(archive, staged)
  for await (const line of archive.readLines(NOTES_FILE, { limit: LARGEST_NOTES })) {
    if (line) staged.addNote(readNote(line, media))
  }
  return { source: 'imported_ofc', decks, settings, notesCount: staged.countNotes() }
}

function readManifest(content: Buffer): PackageManifest {
  const data = parse(content.toString())
  if (typeof data === 'object' && data && 'version' in data && Number(data.version) > PACKAGE_VERSION)
    throw tooNew()
  const manifest = check(() => mask(data, PackageManifestSchema))
  const known = new Set<number | null>()
  for (const [index, { id, parentId }] of manifest.decks.entries()) {
    if (index === 0 ? parentId !== null : !known.has(parentId)) throw damaged()
    known.add(id)
  }
  if (!known.size) throw damaged()
  return manifest
}

async function stageMedia(archive: Archive, staged: StagedDecks) {
  const media = new Set<number>()
  for (const name of archive.listNames()) {
    const id = Number(MEDIA_FILE.exec(name)?.[1] ?? Number.NaN)
    if (Number.isNaN(id) || media.has(id) || archive.getSize(name) > LARGEST_MEDIA) continue
    const data = await archive.read(name, { limit: LARGEST_MEDIA })
    const kind = readMedia(name, data)
    if (!kind) continue
    staged.addMedia({ id, ...kind, data })
    media.add(id)
  }
  return media
}

function readNote(line: string, media: ReadonlySet<number>): PackageNote {
  const note = check(() => mask(parse(line), PackageNoteSchema))
  const attachments = Object.entries(note.attachments).map(([field, list]) => [
    field,
    list.filter(({ id }) => media.has(id)),
  ])
  return { ...note, attachments: Object.fromEntries(attachments) }
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    throw damaged()
  }
}

function check<Result>(read: () => Result): Result {
  try {
    return read()
  } catch (error) {
    throw error instanceof StructError ? damaged() : error
  }
}
