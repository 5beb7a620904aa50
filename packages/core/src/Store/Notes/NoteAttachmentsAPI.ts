import { sendForm } from '@core/API/sendForm'
import type { DeckId } from '@core/Models/Deck'
import { ImageUrlSchema } from '@core/Models/Note'
import type { FormFile } from '@core/Platform/FormFile/types'
import { number, string, type } from 'superstruct'

const UploadImageAPIResponseSchema = type({ id: number(), type: string(), url: ImageUrlSchema })

type Options = { requestId: string; signal?: AbortSignal; onProgress?: (percent: number) => void }

export const NoteAttachmentsAPI = {
  uploadImage: (deckId: DeckId, file: FormFile, options: Options) =>
    sendForm({
      path: 'card_attachments',
      fields: { deck_id: String(deckId) },
      file,
      schema: UploadImageAPIResponseSchema,
      ...options,
    }),
}
