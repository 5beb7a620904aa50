import { activityReducer } from './Activity/ActivitySlice'
import { aiTemplatesReducer } from './AITemplates/AITemplatesSlice'
import { authReducer } from './Auth/AuthSlice'
import { cardPresetsReducer } from './CardPresets/CardPresetsSlice'
import { deckPublishingReducer } from './DeckPublishing/DeckPublishingSlice'
import { deckSharingReducer } from './DeckSharing/DeckSharingSlice'
import { decksReducer } from './Decks/DecksSlice'
import { foldersReducer } from './Folders/FoldersSlice'
import { helpCenterReducer } from './HelpCenter/HelpCenterSlice'
import { importReducer } from './Import/ImportSlice'
import { internetReducer } from './Internet/InternetSlice'
import { learningReducer } from './Learning/LearningSlice'
import { libraryReducer } from './Library/LibrarySlice'
import { loadingReducer } from './Loading/LoadingSlice'
import { notesReducer } from './Notes/NotesSlice'
import { offlineReducer } from './Offline/OfflineSlice'
import { onboardingReducer } from './Onboarding/OnboardingSlice'
import { rteReducer } from './RTE/RTESlice'
import { uiReducer } from './UI/UISlice'

/**
 * The slices of the store. A feature needs a line here and one in `homeSagas.ts` for its saga. Persisted fields are
 * listed in `Persistence/persistConfigs.ts`.
 */
export const ALL_REDUCERS = {
  internet: internetReducer,
  loading: loadingReducer,
  auth: authReducer,
  notes: notesReducer,
  onboarding: onboardingReducer,
  ui: uiReducer,
  rte: rteReducer,
  decks: decksReducer,
  deckPublishing: deckPublishingReducer,
  deckSharing: deckSharingReducer,
  import: importReducer,
  folders: foldersReducer,
  cardPresets: cardPresetsReducer,
  activity: activityReducer,
  aiTemplates: aiTemplatesReducer,
  offline: offlineReducer,
  learning: learningReducer,
  library: libraryReducer,
  helpCenter: helpCenterReducer,
}
