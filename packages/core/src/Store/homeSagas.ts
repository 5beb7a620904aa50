import { ActivitySaga } from './Activity/ActivitySaga'
import { AITemplatesSaga } from './AITemplates/AITemplatesSaga'
import { AlgorithmSaga } from './Algorithm/AlgorithmSaga'
import { CardPresetsSaga } from './CardPresets/CardPresetsSaga'
import { DeckPublishingSaga } from './DeckPublishing/DeckPublishingSaga'
import { DeckSharingSaga } from './DeckSharing/DeckSharingSaga'
import { DecksSaga } from './Decks/DecksSaga'
import { ExportSaga } from './Export/ExportSaga'
import { FoldersSaga } from './Folders/FoldersSaga'
import { addSagasAction } from './getRootSaga'
import { ImportSaga } from './Import/ImportSaga'
import { LearningSaga } from './Learning/LearningSaga'
import { LibrarySaga } from './Library/LibrarySaga'
import { NotesSaga } from './Notes/NotesSaga'
import { OfflineSaga } from './Offline/OfflineSaga'
import { PictureSearchSaga } from './PictureSearch/PictureSearchSaga'
import { PushNotificationsSaga } from './PushNotifications/PushNotificationsSaga'
import { SiriShortcutsSaga } from './SiriShortcuts/SiriShortcutsSaga'
import { StoreRegistry } from './Utils/StoreRegistry'

/** The sagas of features that start with the home screen. */
const HOME_SAGAS = {
  DecksSaga,
  DeckSharingSaga,
  DeckPublishingSaga,
  AlgorithmSaga,
  ImportSaga,
  ExportSaga,
  FoldersSaga,
  NotesSaga,
  PictureSearchSaga,
  LearningSaga,
  CardPresetsSaga,
  AITemplatesSaga,
  ActivitySaga,
  OfflineSaga,
  LibrarySaga,
  PushNotificationsSaga,
  SiriShortcutsSaga,
}

/** Loaded later to keep the first load small. They must run before any screen that needs them. */
export const runHomeSagas = () => StoreRegistry.getStore().dispatch(addSagasAction(HOME_SAGAS))
