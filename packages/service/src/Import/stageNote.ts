import { limitImported } from '../Cards/saveCards.ts'
import { prepareNote } from '../Notes/saveNote.ts'
import { createMediaLink, MEDIA_LINK, type PackageNote } from '../TavoPackage/PackageNote.ts'
import { LARGEST_MEDIA, readMedia } from './readMedia.ts'
import type { StagedDecks } from './StagedDecks.ts'

/** A picture or sound in the text itself, as data. Also finds where code begins and ends. */
const DATA_LINK = /<(\/?)code\b|(<[^<>]*\bsrc\s*=\s*)(["'])data:[\w./+-]+;base64,([\w+/=\s]*)\3/gi

const mapFields = (fields: PackageNote['fields'], convert: (html: string) => string) =>
  Object.fromEntries(Object.entries(fields).map(([field, html]) => [field, convert(html)]))

/**
 * Makes files of pictures in a text. Those that can't be shown, or are too large, are left out. In code they stay: there,
 * the text itself is what the card shows.
 */
function takeOutData(staged: StagedDecks, html: string) {
  let isInCode = false
  return html.replace(DATA_LINK, (match, slash?: string, start?: string, quote = '', base64 = '') => {
    if (start === undefined) isInCode = !slash
    if (start === undefined || isInCode) return match
    const data = Buffer.from(base64, 'base64')
    const kind = data.length <= LARGEST_MEDIA && readMedia('', data)
    return start + quote + (kind ? createMediaLink(staged.addMedia({ ...kind, data })) : '') + quote
  })
}

/**
 * Prepares all columns of an imported note, so that the service itself only has to store it. Notes that are too long
 * are left out.
 */
export function stageNote(staged: StagedDecks, note: PackageNote) {
  const { deckId, source = 'imported', createdAt, progress, fields, attachments, ...others } = note
  const media = new Set<number>()
  const findPath = (id: number) => {
    const path = staged.findPath(id)
    if (path) media.add(id)
    return path
  }
  const linked = mapFields(fields, html =>
    takeOutData(staged, html).replace(MEDIA_LINK, (_, id: string) => findPath(Number(id)) ?? ''),
  )
  const attached = Object.entries(attachments).map(([field, list]) => [
    field,
    list.filter(({ id }) => findPath(id)),
  ])
  const content = limitImported({ ...others, fields: linked, attachments: Object.fromEntries(attached) })
  if (!content) {
    staged.leftOutCount += 1
    return
  }
  staged.addNote({ deckId, source, createdAt, progress, media: [...media], ...prepareNote(content) })
}
