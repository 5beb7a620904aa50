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

/** The next card to study after the visible one was edited or deleted. */
export type CardChange = { data: LearningData; isDeleted: boolean }

/** `returnTo` is the address to open after the sign-in, instead of the tabs. */
type EntryParams = { returnTo?: string } | undefined

/** The parameters of the home stack's screens: only ids and plain values, never records or callbacks. */
export type HomeNavigatorParams = {
  HomeRoot: NavigatorScreenParams<HomeTabNavigatorParams> | undefined
  Folder: { folderId: FolderId }
  DecksArchive: undefined
  /** The deck reloads each time the screen opens it, unless `shouldReloadDeck` is false. */
  DeckInfo: { deckId: DeckId; shouldReloadDeck?: boolean }
  PasteNote: {
    /** The folder of the new deck. */
    folderId?: FolderId
    title?: string
    existingDeckId?: DeckId
    existingDeckTotalCardsCount?: number
    /** The name in analytics. */
    importType?: string
  }
  /** Imported or generated notes, which the user reviews before saving them. */
  ImportCardsResult: {
    source: 'csv' | 'pdf'
    deckId: DeckId
    deckName: string
    title?: string
    /** True if the deck is a draft until the cards are saved. */
    isNewlyCreatedDeck: boolean
    importType?: string
    /** The number of imported notes. */
    notesCount?: number
    /** The newest note before the import. */
    lastNoteId?: NoteId
  }
  AddNote: { deckId: DeckId }
  EditNote: { deckId: DeckId; noteId: NoteId; resultTo?: ResultTo<boolean> }
  /** Edits the card in study, in the session that began at `learnStartTimestamp` (unix seconds). */
  EditCard: { deckId: DeckId; learnStartTimestamp: number; resultTo: ResultTo<CardChange> }
  Learning: { deckId: DeckId; isPushAnimationDisabled?: boolean }
  LearningTutorial: { deckId: DeckId }
  LearningComplete: LearningCompleteParams
  GetStarted:
    | {
        returnTo?: string
        /** Overrides the session's state, which decides whether guest access is offered. */
        isUserAuthorized?: boolean
        isGuestModeLimitReached?: boolean
        /** The guest wants to share a deck. */
        isSharing?: boolean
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
  /** Generates cards for a topic: for the deck, or for a new one in the folder. */
  AICardsGeneration: { deckId?: DeckId; folderId?: FolderId } | undefined
  /** The file is local to the device, and is lost after a reload. */
  PDFPageSelection: { fileUri: string; fileName: string; folderId?: FolderId; existingDeckId?: DeckId }
  PDFAutoGeneratePreview: {
    fileUri: string
    fileName: string
    deckName: string
    /** Zero-based and ascending. */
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
  /** `searchQuery` is the search that led there. */
  LibraryDeckPreview: { deckId: LibraryDeckId; slug?: string; searchQuery?: string }
  LibraryDecksByCategory: { category: string; subcategory?: string }
  LibraryDeckRatingsAndReviews: { deckId: LibraryDeckId }
  LibraryDeckReview: { deckId: LibraryDeckId; reviewId: number }
  /** `resultTo` gets the result after the rating was sent. */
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
