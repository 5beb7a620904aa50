import { getMaskId } from '@core/Components/ImageOcclusion/Geometry/createMaskId'
import { CardSideKey } from '@core/Models/Card'
import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'
import type { NoteOrCardFields } from '@core/Models/Note'
import { clozeTextToTags } from '@editor/Content/clozeText'
import type { FieldAttachmentsMap } from '../Attachments/fieldAttachments'
import type { EditedRecord } from '../EditNote/EditedRecord'
import type { NoteDraft } from '../Form/NoteForm'

/** Which masks a card of an occluded picture asks for: they may have texts of their own. */
function getMaskGroup(record: EditedRecord) {
  const [, index] = ('noteCardsCount' in record && /-(\d+)$/.exec(String(record.id))) || []
  return index === undefined ? undefined : Number(index) + 1
}

const mapMasks = (map: FieldAttachmentsMap, change: (mask: ImageOcclusionMask) => ImageOcclusionMask) =>
  Object.fromEntries(
    Object.entries(map).map(([fieldId, attachments]) => [
      fieldId,
      attachments.map(({ imageOcclusion, ...attachment }) => ({
        ...attachment,
        imageOcclusion: { ...imageOcclusion, masks: imageOcclusion.masks.map(change) },
      })),
    ]),
  )

const findMask = (map: FieldAttachmentsMap, group: number | undefined) =>
  Object.values(map)
    .flat()
    .flatMap(({ imageOcclusion }) => imageOcclusion.masks)
    .find(mask => mask.group === group)

const MASK_TEXTS: Readonly<Record<string, 'front' | 'back'>> = {
  [CardSideKey.front]: 'front',
  [CardSideKey.back]: 'back',
}

/** What a field says on the cards of one group: the text of their own mask, or else the note's. */
export function readCardText({ fields, attachments }: NoteDraft, fieldId: string, group?: number): string {
  const side = MASK_TEXTS[fieldId]
  const text = side && group !== undefined ? findMask(attachments, group)?.[side] : undefined
  return text === undefined ? (fields[fieldId] ?? '') : clozeTextToTags(text)
}

/** Gives the cards of one group a text of their own. */
export const writeCardText = (map: FieldAttachmentsMap, fieldId: string, group: number, html: string) =>
  mapMasks(map, mask => {
    const side = MASK_TEXTS[fieldId]
    return side && mask.group === group ? { ...mask, [side]: html } : mask
  })

/** Shows the texts of the card's own masks in place of the note's. */
export function readMaskTexts(record: EditedRecord, draft: NoteDraft): NoteDraft {
  const mask = findMask(draft.attachments, getMaskGroup(record))
  if (!mask) return draft
  const { front = draft.fields[CardSideKey.front], back = draft.fields[CardSideKey.back] } = mask
  return {
    ...draft,
    fields: {
      ...draft.fields,
      [CardSideKey.front]: clozeTextToTags(front ?? ''),
      [CardSideKey.back]: clozeTextToTags(back ?? ''),
    },
  }
}

/**
 * Edited texts go back to where they came from: the other cards of the note keep theirs. The masks may have other
 * numbers by now, and with a removed one its card and its texts go too.
 */
export function writeMaskTexts(record: EditedRecord, edited: NoteOrCardFields, map: FieldAttachmentsMap) {
  const group = getMaskGroup(record)
  const asked = Object.values(record.fieldAttachmentsMap)
    .flat()
    .flatMap(({ io }) => io.masks)
    .find(mask => mask.group === group)
  if (!asked) return { fields: { ...record.fields, ...edited }, attachments: map }
  const attachments = mapMasks(map, mask => {
    const { [CardSideKey.front]: front = mask.front, [CardSideKey.back]: back = mask.back } = edited
    return getMaskId(mask) === getMaskId(asked) ? { ...mask, front, back } : mask
  })
  return { fields: record.fields, attachments }
}
