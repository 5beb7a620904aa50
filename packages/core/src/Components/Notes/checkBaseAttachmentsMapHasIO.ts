import type { NoteOrCardBaseFieldAttachmentsMap } from '@core/Models/Note'

/** Whether any picture of a saved note has masks. */
export const checkBaseAttachmentsMapHasIO = (map: NoteOrCardBaseFieldAttachmentsMap): boolean =>
  Object.values(map).some(attachments => attachments.some(({ io }) => io.masks.length > 0))
