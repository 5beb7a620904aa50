import type { FolderId } from '@core/Models/Deck'
import type { AppState } from '../AppState'

export const selectUploadingDecks = (state: AppState) => state.import.uploadingDecks
export const selectIsUploadingDecks = (state: AppState) => selectUploadingDecks(state).length > 0
/** Ignores failed uploads, which wait for the user. */
export const selectIsSendingDecks = (state: AppState) =>
  selectUploadingDecks(state).some(({ failure }) => !failure)
export const selectIsUploadingDecksInFolder = (state: AppState, folderId: FolderId | undefined) =>
  folderId !== undefined && selectUploadingDecks(state).some(upload => upload.folderId === folderId)
