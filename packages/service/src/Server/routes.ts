import { registerAccountRoutes } from '../Accounts/accountRoutes.ts'
import { registerAlgorithmRoutes } from '../Decks/algorithmRoutes.ts'
import { registerArchiveRoutes } from '../Decks/archiveRoutes.ts'
import { registerDeckRoutes } from '../Decks/deckRoutes.ts'
import { registerDuplicateRoutes } from '../Decks/duplicateRoutes.ts'
import { registerMoveRoutes } from '../Decks/moveRoutes.ts'
import { registerUpdateRoutes } from '../Decks/updateRoutes.ts'
import { registerFolderRoutes } from '../Folders/folderRoutes.ts'
import { registerPollingRoutes } from '../Jobs/pollingRoutes.ts'
import type { ServiceApp } from './ServiceContext.ts'

/** A feature joins with one line. Ids in paths match digits only, so fixed paths ("decks/polling") stand beside them. */
export const ROUTES: readonly ((api: ServiceApp) => void)[] = [
  registerAccountRoutes,
  registerAlgorithmRoutes,
  registerArchiveRoutes,
  registerDeckRoutes,
  registerDuplicateRoutes,
  registerMoveRoutes,
  registerUpdateRoutes,
  registerFolderRoutes,
  registerPollingRoutes,
]
