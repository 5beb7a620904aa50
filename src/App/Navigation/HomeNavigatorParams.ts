import type { LearningCompleteParams } from '@core/Components/Learning/State/LearningCompletion'
import type { Card } from '@core/Models/Card'
import type { Deck, DeckId, FolderId } from '@core/Models/Deck'
import type { Note } from '@core/Models/Note'
import type { StreakAchievementData } from '@core/Store/Activity/ActivityActions'
import type { LearningCardData, LearningData } from '@core/Store/Learning/learningSchemas'
import type { NavigatorScreenParams } from '@react-navigation/native'

export type DecksNavigatorParams = { Root: undefined }
export type SettingsNavigatorParams = { SettingsRoot: undefined }

export type HomeTabNavigatorParams = {
  TabDecks: NavigatorScreenParams<DecksNavigatorParams> | undefined
  TabSettings: NavigatorScreenParams<SettingsNavigatorParams> | undefined
}

/** A session whose first card has been loaded. `learnStartTimestamp`, in unix seconds, names it. */
type LearningParams = { deck: Deck; data: LearningCardData; learnStartTimestamp: number }

type SelectionListItem = { label: string; value: string }

/** What each screen of the home stack is given. Callbacks live for as long as the app runs. */
export type HomeNavigatorParams = {
  HomeRoot: NavigatorScreenParams<HomeTabNavigatorParams> | undefined
  Folder: { folderId: FolderId }
  DecksArchive: undefined
  /** The deck is loaded again each time the screen opens it, unless `shouldReloadDeck` is false. */
  DeckInfo: { deckId: DeckId; shouldReloadDeck?: boolean }
  AddNote: { deckId: DeckId }
  EditNote: { deckId: DeckId; note: Note; onClose?: () => void; onEditingSuccessComplete?: () => void }
  /** During study: the callbacks are given what is to be studied after the change. */
  EditCard: {
    deckId: DeckId
    card: Card
    learnStartTimestamp: number
    onUpdate: (data: LearningData) => void
    onDelete: (data: LearningData) => void
  }
  Learning: LearningParams & { isPushAnimationDisabled?: boolean }
  LearningTutorial: LearningParams
  LearningComplete: LearningCompleteParams
  GetStarted:
    | {
        /** Runs after a sign-in, in place of the way to the tabs. */
        onComplete?: () => void
        /** Stands for the session's own answer when the way in as a guest is offered. */
        isUserAuthorized?: boolean
        isGuestModeLimitReached?: boolean
      }
    | undefined
  LogIn: { onComplete?: () => void } | undefined
  SignUpEmail: { onComplete?: () => void } | undefined
  UpdatePassword: undefined
  ResetPassword: { onComplete: () => void; email: string }
  UpdateName: { onComplete: () => void }
  Activity: undefined
  StreakAchievement: { data: StreakAchievementData }
  SelectionList: {
    title: string
    data: SelectionListItem[]
    selectedValue: string | undefined
    onSelect: (item: SelectionListItem) => void
  }
  WebView: { url: string; title: string }
}
