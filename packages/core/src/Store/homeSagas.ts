import { ActivitySaga } from './Activity/ActivitySaga'
import { CardPresetsSaga } from './CardPresets/CardPresetsSaga'
import { DecksSaga } from './Decks/DecksSaga'
import { FoldersSaga } from './Folders/FoldersSaga'
import { addSagasAction } from './getRootSaga'
import { LearningSaga } from './Learning/LearningSaga'
import { NotesSaga } from './Notes/NotesSaga'
import { StoreRegistry } from './Utils/StoreRegistry'

/** One long-lived coroutine for each feature that works once the app's home is open. */
const HOME_SAGAS = { DecksSaga, FoldersSaga, NotesSaga, LearningSaga, CardPresetsSaga, ActivitySaga }

/** Their code is not needed before. They must run before any screen that asks something of them. */
export const runHomeSagas = () => StoreRegistry.getStore().dispatch(addSagasAction(HOME_SAGAS))
