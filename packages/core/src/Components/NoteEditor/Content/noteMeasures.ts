import { AI_MASK_ID_PREFIX } from '@core/Components/ImageOcclusion/Geometry/createMaskId'
import { CardSideKey } from '@core/Models/Card'
import type { NoteOrCardFields } from '@core/Models/Note'
import { getAllTTSText } from '@editor/Content/speechText'
import { findClozes } from '@rules/clozes'
import {
  type FieldAttachmentsMap,
  NO_ATTACHMENTS,
  type NoteOrCardFieldAttachment,
} from '../Attachments/fieldAttachments'
import { prepareFieldsBeforeSending } from './fieldContent'

/** Counts different clozes, in the stored form of the text. */
export const getNumberOfClozes = (html = '') =>
  new Set(findClozes(html).map(({ start, end }) => html.slice(start, end))).size

export function getTTSInfo(front = '', back = '') {
  const texts = getAllTTSText(front + back)
  return { tags: texts.length, characters: texts.join('').length }
}

const getMasks = (attachments: readonly NoteOrCardFieldAttachment[]) =>
  attachments.flatMap(({ imageOcclusion }) => imageOcclusion.masks)

export const getNumberOfIO = (attachments: readonly NoteOrCardFieldAttachment[]) =>
  getMasks(attachments).length

/** The share of masks that were detected automatically, from 0 to 1. */
export function getPercentOfAIIO(attachments: readonly NoteOrCardFieldAttachment[]) {
  const masks = getMasks(attachments)
  const found = masks.filter(({ id }) => id?.startsWith(AI_MASK_ID_PREFIX))
  return masks.length > 0 ? Math.round((found.length / masks.length) * 100) / 100 : 0
}

type Content = { fields: NoteOrCardFields; attachments: FieldAttachmentsMap; isReverseModeEnabled: boolean }

export function checkIsNoteWithTwoOrMoreCards({ fields, attachments, isReverseModeEnabled }: Content) {
  const front = prepareFieldsBeforeSending(fields)[CardSideKey.front]
  return (
    isReverseModeEnabled ||
    getNumberOfClozes(front) > 1 ||
    getNumberOfIO(attachments[CardSideKey.front] ?? NO_ATTACHMENTS) > 1
  )
}
