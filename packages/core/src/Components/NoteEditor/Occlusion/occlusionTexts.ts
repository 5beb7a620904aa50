import { getMaskId } from '@core/Components/ImageOcclusion/Geometry/createMaskId'
import { CardSideKey } from '@core/Models/Card'
import type { ImageOcclusionMask } from '@core/Models/ImageOcclusion'
import type { NoteOrCardFields } from '@core/Models/Note'
import { clozeTextToTags } from '@editor/Content/clozeText'
import {
  type FieldAttachmentsMap,
  getAttachmentsMapFromBaseMap,
  type NoteOrCardFieldAttachment,
} from '../Attachments/fieldAttachments'
import type { EditedRecord } from '../EditNote/EditedRecord'
import type { NoteDraft, NoteForm } from '../Form/NoteForm'

/** The masks that a card asks for. They may have their own texts. Both sides of a note can have masked pictures. */
export type AskedMasks = { group: number; pictureId?: NoteOrCardFieldAttachment['localId'] }

function getAskedMasks(record: EditedRecord): AskedMasks | undefined {
  if (!('noteCardsCount' in record)) return undefined
  const [, index] = /-(\d+)$/.exec(String(record.id)) ?? []
  return index === undefined ? undefined : { group: Number(index) + 1, pictureId: record.maskedPictureId }
}

const checkIsPicture = (id: AskedMasks['pictureId'], pictureId: AskedMasks['pictureId']) =>
  pictureId === undefined || String(id) === String(pictureId)

const mapMasks = (
  map: FieldAttachmentsMap,
  pictureId: AskedMasks['pictureId'],
  change: (mask: ImageOcclusionMask) => ImageOcclusionMask,
) =>
  Object.fromEntries(
    Object.entries(map).map(([fieldId, attachments]) => [
      fieldId,
      attachments.map(attachment => {
        if (!checkIsPicture(attachment.localId, pictureId)) return attachment
        const { imageOcclusion } = attachment
        return {
          ...attachment,
          imageOcclusion: { ...imageOcclusion, masks: imageOcclusion.masks.map(change) },
        }
      }),
    ]),
  )

const findMask = (map: FieldAttachmentsMap, asked: AskedMasks | undefined) =>
  Object.values(map)
    .flat()
    .filter(({ localId }) => checkIsPicture(localId, asked?.pictureId))
    .flatMap(({ imageOcclusion }) => imageOcclusion.masks)
    .find(mask => mask.group === asked?.group)

const MASK_TEXTS: Readonly<Record<string, 'front' | 'back'>> = {
  [CardSideKey.front]: 'front',
  [CardSideKey.back]: 'back',
}

/** The text of a field on a card: that of its own mask, or else the note's. */
export function readCardText(
  { fields, attachments }: NoteDraft,
  fieldId: string,
  asked?: AskedMasks,
): string {
  const side = MASK_TEXTS[fieldId]
  const text = side && findMask(attachments, asked)?.[side]
  return text === undefined ? (fields[fieldId] ?? '') : clozeTextToTags(text)
}

export function readCardTexts(draft: NoteDraft, asked?: AskedMasks): NoteOrCardFields {
  const ids = Object.keys(asked ? { ...MASK_TEXTS, ...draft.fields } : draft.fields)
  return Object.fromEntries(ids.map(id => [id, readCardText(draft, id, asked)]))
}

/** Sets the text of a field: the card's own if the card asks for masks, otherwise the note's. */
export function setCardText(form: NoteForm, fieldId: string, html: string, asked?: AskedMasks) {
  if (!asked) form.setField(fieldId, html)
  else form.changeAttachments(map => writeCardText(map, fieldId, asked, html))
}

const writeCardText = (
  map: FieldAttachmentsMap,
  fieldId: string,
  { group, pictureId }: AskedMasks,
  html: string,
) =>
  mapMasks(map, pictureId, mask => {
    const side = MASK_TEXTS[fieldId]
    return side && mask.group === group ? { ...mask, [side]: html } : mask
  })

/** Shows the texts of the card's own masks instead of the note's. */
export function readMaskTexts(record: EditedRecord, draft: NoteDraft): NoteDraft {
  const mask = findMask(draft.attachments, getAskedMasks(record))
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
 * Saves edited texts where they came from, so that other cards keep theirs. Masks may have been renumbered; removing
 * one also removes its card and texts.
 */
export function writeMaskTexts(record: EditedRecord, edited: NoteOrCardFields, map: FieldAttachmentsMap) {
  const asked = getAskedMasks(record)
  const stored = getAttachmentsMapFromBaseMap(record.fieldAttachmentsMap, record.fieldAttachmentUrls)
  const opened = findMask(stored, asked)
  if (!opened) return { fields: { ...record.fields, ...edited }, attachments: map }
  const attachments = mapMasks(map, asked?.pictureId, mask => {
    const { [CardSideKey.front]: front = mask.front, [CardSideKey.back]: back = mask.back } = edited
    return getMaskId(mask) === getMaskId(opened) ? { ...mask, front, back } : mask
  })
  return { fields: record.fields, attachments }
}
