import type { NoteOrCardFieldAttachment } from '../Attachments/fieldAttachments'

export const buildAttachment = (
  changes: Partial<NoteOrCardFieldAttachment> = {},
): NoteOrCardFieldAttachment => ({
  localId: 'local',
  remoteId: 7,
  type: 'image',
  uploadState: 'finished',
  uploadProgress: 100,
  value: 'https://example.org/a.png',
  source: 'image',
  imageOcclusion: { hideAll: false, masks: [] },
  ...changes,
})
