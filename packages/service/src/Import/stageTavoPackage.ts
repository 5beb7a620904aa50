import { mask } from 'superstruct'
import {
  MANIFEST_FILE,
  MEDIA_FILE,
  NOTES_FILE,
  PACKAGE_VERSION,
  type PackageManifest,
  PackageManifestSchema,
} from '../TavoPackage/PackageManifest.ts'
import { PackageNoteSchema } from '../TavoPackage/PackageNote.ts'
import { type Archive, damaged, tooNew } from './Archive.ts'
import { LARGEST_MEDIA, readMedia } from './readMedia.ts'
import type { StagedDecks, StagedSummary } from './StagedDecks.ts'
import { stageNote } from './stageNote.ts'

const MB = 1024 * 1024
const LARGEST_MANIFEST = 50 * MB
const LARGEST_NOTES = 2048 * MB

export const checkIsTavoPackage = (archive: Archive) => archive.has(MANIFEST_FILE)

/** Reads Tavo's own package, ".ofc". It may have been changed since its export, so each line is checked. */
export async function stageTavoPackage(archive: Archive, staged: StagedDecks): Promise<StagedSummary> {
  const { decks, settings } = readManifest(await archive.read(MANIFEST_FILE, { limit: LARGEST_MANIFEST }))
  await stageMedia(archive, staged)
  for await (const line of archive.readLines(NOTES_FILE, { limit: LARGEST_NOTES })) {
    if (line) stageNote(staged, mask(JSON.parse(line), PackageNoteSchema))
  }
  return { source: 'imported_ofc', decks, settings, ...staged.countNotes() }
}

function readManifest(content: Buffer): PackageManifest {
  const data: unknown = JSON.parse(content.toString())
  if (typeof data === 'object' && data && 'version' in data && Number(data.version) > PACKAGE_VERSION)
    throw tooNew()
  const manifest = mask(data, PackageManifestSchema)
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
    media.add(staged.addMedia({ ...kind, data }, id))
  }
}
