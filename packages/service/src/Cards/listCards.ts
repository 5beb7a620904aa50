import { type FieldAttachment, getFront, type Mask, type NoteContent } from './NoteContent.ts'
import { getClozeNumbers } from './splitClozes.ts'

/** A card of a note. */
export type CardKind =
  | { type: 'plain' }
  | { type: 'reversed' }
  | { type: 'cloze'; number: number }
  | { type: 'mask'; attachmentId: string; group: number }

export function listCards(note: NoteContent): CardKind[] {
  const special: CardKind[] = [
    ...getClozeNumbers(getFront(note)).map(number => ({ type: 'cloze' as const, number })),
    ...listMaskedPictures(note).flatMap(listMaskCards),
  ]
  if (special.length) return special
  return note.isReversed ? [{ type: 'plain' }, { type: 'reversed' }] : [{ type: 'plain' }]
}

/** Each masked picture once. Another field may show it without its masks. */
const listMaskedPictures = (note: NoteContent) => [
  ...new Map(
    Object.values(note.attachments)
      .flat()
      .filter(({ io }) => io.masks.length)
      .map(attachment => [String(attachment.id), attachment]),
  ).values(),
]

const listMaskCards = ({ id, io }: FieldAttachment): CardKind[] =>
  [...new Set(io.masks.map(mask => mask.group))]
    .sort((a, b) => a - b)
    .map(group => ({ type: 'mask', attachmentId: String(id), group }))

/** The name of a card within its note. It stays while the note is edited, and with it the card's progress. */
export function toCardKey(kind: CardKind): string {
  switch (kind.type) {
    case 'plain':
    case 'reversed':
      return kind.type
    case 'cloze':
      return `cloze:${kind.number}`
    case 'mask':
      return `mask:${kind.group}:${kind.attachmentId}`
  }
}

export function fromCardKey(key: string): CardKind {
  const [type, number, ...rest] = key.split(':')
  if (type === 'cloze') return { type, number: Number(number) }
  if (type === 'mask') return { type, group: Number(number), attachmentId: rest.join(':') }
  return type === 'reversed' ? { type } : { type: 'plain' }
}

/**
 * Finds which card of the edited note continues which earlier card: new key to old key. The occlusion editor numbers
 * its masks anew at every save, so a mask is known by its place on the picture, and by its number only when
 * nothing lies there any more.
 */
export function matchCards(before: NoteContent, after: NoteContent): Map<string, string> {
  const oldKinds = listCards(before)
  const newKinds = listCards(after)
  const matches = new Map<string, string>()
  const free = new Set(oldKinds.map(toCardKey))
  const match = (newKind: CardKind, oldKind: CardKind) => {
    const [newKey, oldKey] = [toCardKey(newKind), toCardKey(oldKind)]
    if (matches.has(newKey) || !free.delete(oldKey)) return
    matches.set(newKey, oldKey)
  }

  const oldMasks = listMasks(before)
  const overlaps = listMasks(after)
    .flatMap(newMask => oldMasks.map(oldMask => ({ newMask, oldMask, share: getOverlap(newMask, oldMask) })))
    .filter(({ share }) => share > 0.5)
    .sort((a, b) => b.share - a.share)
  for (const { newMask, oldMask } of overlaps) match(newMask.kind, oldMask.kind)
  for (const kind of newKinds) match(kind, kind)
  return matches
}

interface PlacedMask extends Mask {
  kind: CardKind
  attachmentId: string
}

const listMasks = (note: NoteContent): PlacedMask[] =>
  listMaskedPictures(note).flatMap(({ id, io }) =>
    io.masks.map(mask => {
      const attachmentId = String(id)
      return { ...mask, attachmentId, kind: { type: 'mask', group: mask.group, attachmentId } }
    }),
  )

/** The common part of two masks as a share of both together, from 0 to 1. */
function getOverlap(a: PlacedMask, b: PlacedMask) {
  if (a.attachmentId !== b.attachmentId) return 0
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x)
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y)
  if (width <= 0 || height <= 0) return 0
  const common = width * height
  return common / (a.width * a.height + b.width * b.height - common)
}
