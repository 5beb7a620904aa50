import { ActivitySaga } from './Activity/ActivitySaga'
import { AuthSaga } from './Auth/AuthSaga'
import { CardPresetsSaga } from './CardPresets/CardPresetsSaga'
import { DecksSaga } from './Decks/DecksSaga'
import { FoldersSaga } from './Folders/FoldersSaga'
import { LearningSaga } from './Learning/LearningSaga'
import { NotesSaga } from './Notes/NotesSaga'
import { OnboardingSaga } from './Onboarding/OnboardingSaga'

/** One long-lived coroutine for each feature. */
export const FEATURE_SAGAS: (() => Generator)[] = [
  AuthSaga,
  OnboardingSaga,
  DecksSaga,
  FoldersSaga,
  NotesSaga,
  LearningSaga,
  CardPresetsSaga,
  ActivitySaga,
]
