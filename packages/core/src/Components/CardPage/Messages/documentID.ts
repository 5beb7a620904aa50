import { generateUUID } from '@core/Platform/UUID'

/** Signs the messages of card pages. */
export const DOCUMENT_ID = generateUUID()
