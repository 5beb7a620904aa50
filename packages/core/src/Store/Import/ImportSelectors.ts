import type { FolderId } from '@core/Models/Deck'
import type { AppState } from '../AppState'

export const selectUploadingDecks = (state: AppState) => state.decks.uploadingDecks
export const selectIsUploadingDecks = (state: AppState) => selectUploadingDecks(state).length > 0
export const selectIsUploadingDecksInFolder = (state: AppState, folderId: FolderId | undefined) =>
  folderId !== undefined && selectUploadingDecks(state).some(upload => upload.folderId === folderId)
