import type { HomeNavigatorParams } from './HomeNavigatorParams'

/** The names of the routes. Deep links and saved navigation state depend on them. */

export const RootNavigatorScreen = {
  Splash: 'Splash',
  Home: 'Home',
  Onboarding: 'Onboarding',
  Debug: 'Debug',
} as const

export const HomeTabNavigatorScreen = {
  Decks: 'TabDecks',
  Library: 'TabLibrary',
  Settings: 'TabSettings',
} as const

export const DecksNavigatorScreen = { Root: 'Root' } as const

export const HomeNavigatorScreen = {
  Root: 'HomeRoot',
  Folder: 'Folder',
  DeckInfo: 'DeckInfo',
  AddNote: 'AddNote',
  EditNote: 'EditNote',
  EditCard: 'EditCard',
  PasteNote: 'PasteNote',
  AICardsGeneration: 'AICardsGeneration',
  AIPromptCardsGenerationComplete: 'AIPromptCardsGenerationComplete',
  LibraryDeckPreview: 'LibraryDeckPreview',
  SharedDeckPreview: 'SharedDeckPreview',
  LibraryDeckFeedback: 'LibraryDeckFeedback',
  LibraryDeckReview: 'LibraryDeckReview',
  LibraryDeckRatingsAndReviewsScreen: 'LibraryDeckRatingsAndReviews',
  LibraryDeckNotes: 'LibraryDeckNotes',
  SharedDeckNotes: 'SharedDeckNotes',
  DeckSettings: 'DeckSettings',
  TextToSpeech: 'TextToSpeech',
  CardPresets: 'CardPresets',
  OfflineLearning: 'OfflineLearning',
  DeckShareSettings: 'DeckShareSettings',
  DeckPublishSettings: 'DeckPublishSettings',
  ReportDeck: 'ReportDeck',
  ReportDeckProblemDescription: 'ReportDeckProblemDescription',
  AlgorithmSettings: 'AlgorithmSettings',
  AlgorithmAdvancedSettings: 'AlgorithmAdvancedSettings',
  Learning: 'Learning',
  LearningComplete: 'LearningComplete',
  LearningTutorial: 'LearningTutorial',
  GetStarted: 'GetStarted',
  LogIn: 'LogIn',
  SignUpEmail: 'SignUpEmail',
  AccountSettings: 'AccountSettings',
  EditProfile: 'EditProfile',
  DeleteAccount: 'DeleteAccount',
  UpdatePassword: 'UpdatePassword',
  ResetPassword: 'ResetPassword',
  UpdateName: 'UpdateName',
  Appearance: 'Appearance',
  Languages: 'Languages',
  AppIcon: 'AppIcon',
  OfflineSettings: 'OfflineSettings',
  Faq: 'Faq',
  Activity: 'Activity',
  StreakAchievement: 'StreakAchievement',
  LibraryDecksByCategory: 'LibraryDecksByCategory',
  SelectionList: 'SelectionList',
  WebView: 'WebView',
  WelcomeBack: 'WelcomeBack',
  PDFPageSelection: 'PDFPageSelection',
  PDFAutoGeneratePreview: 'PDFAutoGeneratePreview',
  ImportCardsResult: 'ImportCardsResult',
  DecksArchive: 'DecksArchive',
  RestoreUser: 'RestoreUser',
  RestoreUserSupport: 'RestoreUserSupport',
  Wrapped24: 'Wrapped24',
  PublicProfile: 'PublicProfile',
} as const satisfies Record<string, keyof HomeNavigatorParams>

/** The id by which nested screens find the home stack. */
export const NavigatorID = { Home: 'HomeNavigator' } as const
