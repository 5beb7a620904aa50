import type { FolderId } from '@core/Models/Deck'
import type { AppState } from '../AppState'

export const selectFolders = (state: AppState) => state.folders.folders
export const selectFolder = (folderId: FolderId) => (state: AppState) =>
  selectFolders(state).find(({ id }) => id === folderId)
export const selectFoldersContentState = (state: AppState) => state.folders.contentState
