import type { LearningCompleteParams } from '@core/Components/Learning/State/LearningCompletion'
import type { DeckId, FolderId } from '@core/Models/Deck'
import type { LibraryDeckId } from '@core/Models/LibraryDeck'
import type { NoteId } from '@core/Models/Note'
import type { StreakAchievementData } from '@core/Store/Activity/ActivityActions'
import type { LearningData } from '@core/Store/Learning/learningSchemas'
import type { NavigatorScreenParams } from '@react-navigation/native'
import type { ResultTo } from './useRouteResult'

export type DecksNavigatorParams = { Root: undefined }
export type LibraryNavigatorParams = { LibraryRoot: undefined }
export type SettingsNavigatorParams = { SettingsRoot: undefined }

export type HomeTabNavigatorParams = {
  TabDecks: NavigatorScreenParams<DecksNavigatorParams> | undefined
  TabLibrary: NavigatorScreenParams<LibraryNavigatorParams> | undefined
  TabSettings: NavigatorScreenParams<SettingsNavigatorParams> | undefined
}

/** What is to be studied after a change to the card on show. */
export type CardChange = { data: LearningData; isDeleted: boolean }

/** `returnTo` is the address that a successful entry leads to, in place of the tabs. */
type EntryParams = { returnTo?: string } | undefined

/** What each screen of the home stack is given: ids and plain values, never records or callbacks. */
export type HomeNavigatorParams = {
  HomeRoot: NavigatorScreenParams<HomeTabNavigatorParams> | undefined
  Folder: { folderId: FolderId }
  DecksArchive: undefined
  /** The deck is loaded again each time the screen opens it, unless `shouldReloadDeck` is false. */
  DeckInfo: { deckId: DeckId; shouldReloadDeck?: boolean }
  PasteNote: {
    /** Of the new deck. */
    folderId?: FolderId
    title?: string
    existingDeckId?: DeckId
    existingDeckTotalCardsCount?: number
    /** As analytics call it. */
    importType?: string
  }
  /** What an import or a generation has put into a deck, to be looked through before it stays. */
  ImportCardsResult: {
    source: 'csv' | 'pdf'
    deckId: DeckId
    deckName: string
    title?: string
    /** The deck is a draft until the cards are kept. */
    isNewlyCreatedDeck: boolean
    importType?: string
    /** How many notes an import brings. */
    notesCount?: number
    /** The newest note that the deck had before an import. */
    lastNoteId?: NoteId
  }
  AddNote: { deckId: DeckId }
  EditNote: { deckId: DeckId; noteId: NoteId; resultTo?: ResultTo<boolean> }
  /** Changes the card that is being studied, in the session that began at `learnStartTimestamp` (unix seconds). */
  EditCard: { deckId: DeckId; learnStartTimestamp: number; resultTo: ResultTo<CardChange> }
  Learning: { deckId: DeckId; isPushAnimationDisabled?: boolean }
  LearningTutorial: { deckId: DeckId }
  LearningComplete: LearningCompleteParams
  GetStarted:
    | {
        returnTo?: string
        /** Stands for the session's own answer when the way in as a guest is offered. */
        isUserAuthorized?: boolean
        isGuestModeLimitReached?: boolean
      }
    | undefined
  LogIn: EntryParams
  SignUpEmail: EntryParams
  UpdatePassword: undefined
  ResetPassword: { email: string }
  UpdateName: EntryParams
  DeckSettings: { deckId: DeckId }
  AlgorithmSettings: { deckId: DeckId }
  AlgorithmAdvancedSettings: { deckId: DeckId }
  CardPresets: { deckId: DeckId }
  TextToSpeech: { deckId: DeckId }
  DeckShareSettings: { deckId: DeckId; from?: 'deck_settings' | 'deck_screen' }
  OfflineLearning: { deckId: DeckId }
  AccountSettings: undefined
  EditProfile: undefined
  DeleteAccount: undefined
  PublicProfile: { username: string }
  RestoreUser: undefined
  RestoreUserSupport: undefined
  WelcomeBack: undefined
  Appearance: undefined
  AppIcon: undefined
  Faq: undefined
  Languages: undefined
  OfflineSettings: undefined
  /** Cards for a topic: for the deck, or for a new one in the folder. */
  AICardsGeneration: { deckId?: DeckId; folderId?: FolderId } | undefined
  /** The file is one of the device's: it is gone after a reload. */
  PDFPageSelection: { fileUri: string; fileName: string; folderId?: FolderId; existingDeckId?: DeckId }
  PDFAutoGeneratePreview: {
    fileUri: string
    fileName: string
    deckName: string
    /** Zero-based, ascending. */
    pageIndices: number[]
    folderId?: FolderId
    existingDeckId?: DeckId
  }
  AIPromptCardsGenerationComplete: { deckId: DeckId; initialDeckName: string; isNewDeck: boolean }
  Activity: undefined
  StreakAchievement: StreakAchievementData
  SelectionList: {
    title: string
    data: { label: string; value: string }[]
    selectedValue: string | undefined
    resultTo: ResultTo<string>
  }
  /** `searchQuery` is what led there. */
  LibraryDeckPreview: { deckId: LibraryDeckId; slug?: string; searchQuery?: string }
  LibraryDecksByCategory: { category: string; subcategory?: string }
  LibraryDeckRatingsAndReviews: { deckId: LibraryDeckId }
  LibraryDeckReview: { deckId: LibraryDeckId; reviewId: number }
  /** `resultTo` is told once the rating has been sent. */
  LibraryDeckFeedback: { deckId: LibraryDeckId; star: number; resultTo?: ResultTo<void> }
  LibraryDeckNotes: { deckId: LibraryDeckId }
  SharedDeckPreview: { token: string }
  SharedDeckNotes: { token: string }
  DeckPublishSettings: { deckId: DeckId; placement?: 'settings' | 'promo_banner' | 'new_revision' }
  ReportDeck: { deckId: DeckId }
  ReportDeckProblemDescription: { deckId: DeckId }
  Wrapped24: { isFromDebug?: boolean } | undefined
  WebView: { url: string; title: string }
}
