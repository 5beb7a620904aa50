import type { Deck, DeckId, DecksHierarchy, FolderId } from '@core/Models/Deck'
import type { DeckTemplate } from '@core/Models/DeckTemplate'
import type { LightHierarchy } from '@core/Models/Hierarchy'
import type { ContentState } from '../Utils/ContentState'
import type { ArchivedDeck } from './decksSchemas'
import type { PendingAiStreamToast, PollingDeckState } from './PollingDeckState'

/** The decks of a place, including nested ones, and their trees in visible order. */
export type FolderData = {
  decks: Deck[]
  hierarchy: DecksHierarchy
  templates: DeckTemplate[]
  hasDecksEverBeenLoaded: boolean
}

/** The data of a folder that has not been opened. */
export const EMPTY_FOLDERS_DATA: FolderData = {
  decks: [],
  hierarchy: [],
  templates: [],
  hasDecksEverBeenLoaded: false,
}

/** `decks`, `hierarchy`, `templates` and `hasDecksEverBeenLoaded` are for the decks outside folders. */
export type DecksState = FolderData & {
  folders: Record<FolderId, FolderData>
  /** All folders and decks, with names but without counters. */
  lightHierarchy: LightHierarchy
  contentState: ContentState
  expandedDeckIds: DeckId[]
  pollingDeckStates: PollingDeckState[]
  /** True while the app polls for these jobs. */
  isPollingDecksStatus: boolean
  pendingAiStreamToast: PendingAiStreamToast | null
  archivedDecks: ArchivedDeck[]
  numberOfArchivedDecks: number
}
