import type { Note } from '@core/Models/Note'
import { clozeTextToTags } from '@editor/Content/clozeText'
import { getAttachmentsMapFromBaseMap } from '../Attachments/fieldAttachments'

/** The texts and pictures of a saved note as the editor needs them. */
export const readContent = (
  record: Pick<Note, 'fields' | 'fieldAttachmentsMap' | 'fieldAttachmentUrls'>,
) => ({
  fields: Object.fromEntries(Object.entries(record.fields).map(([id, html]) => [id, clozeTextToTags(html)])),
  attachments: getAttachmentsMapFromBaseMap(record.fieldAttachmentsMap, record.fieldAttachmentUrls),
})
