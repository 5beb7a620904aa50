import type { Deck, DeckId, DecksHierarchy, FolderId } from '@core/Models/Deck'
import type { DeckTemplate } from '@core/Models/DeckTemplate'
import type { LightHierarchy } from '@core/Models/Hierarchy'
import type { ContentState } from '../Utils/ContentState'
import type { ArchivedDeck } from './decksSchemas'
import type { PendingAiStreamToast, PollingDeckState } from './PollingDeckState'

/** The decks of one place, nested ones included, with their trees in the order in which they are shown. */
export type FolderData = {
  decks: Deck[]
  hierarchy: DecksHierarchy
  templates: DeckTemplate[]
  hasDecksEverBeenLoaded: boolean
}

/** Stands for a folder that was never opened. */
export const EMPTY_FOLDERS_DATA: FolderData = {
  decks: [],
  hierarchy: [],
  templates: [],
  hasDecksEverBeenLoaded: false,
}

/** `decks`, `hierarchy`, `templates` and `hasDecksEverBeenLoaded` are about the decks that lie in no folder. */
export type DecksState = FolderData & {
  folders: Record<FolderId, FolderData>
  /** Every folder and deck, with names and without counters. */
  lightHierarchy: LightHierarchy
  contentState: ContentState
  expandedDeckIds: DeckId[]
  pollingDeckStates: PollingDeckState[]
  /** True while the service is being asked about these jobs. */
  isPollingDecksStatus: boolean
  pendingAiStreamToast: PendingAiStreamToast | null
  archivedDecks: ArchivedDeck[]
  numberOfArchivedDecks: number
}
