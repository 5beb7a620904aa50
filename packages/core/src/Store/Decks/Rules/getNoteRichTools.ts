import type { Note } from '@core/Models/Note'
import { getAppliedRTEFormats } from './getAppliedRTEFormats'

/** The formats and kinds of pictures in a saved note, under their analytics names. */
export function getNoteRichTools({
  fields,
  fieldAttachmentsMap,
}: Pick<Note, 'fields' | 'fieldAttachmentsMap'>): string[] {
  const attachments = Object.entries(fieldAttachmentsMap).map(([fieldId, stored]) => [
    fieldId,
    stored.map(({ io }) => ({ source: 'image', imageOcclusion: io })),
  ])
  return getAppliedRTEFormats(fields, Object.fromEntries(attachments))
}
