import './startHome'
import { I18n } from '@app/Localisation/I18n'
import { CardPresetsRightNavigationHeader } from '@core/Components/CardPresets/CardPresetsRightNavigationHeader'
import { createLazyView } from '@core/Components/Common/LazyView/createLazyView'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { CoreI18n } from '@core/Localisation/CoreI18n'
import { ShakeDetector } from '@core/Platform/ShakeDetector'
import { checkIsBackAfterLongTime } from '@core/Services/Dates/lastLaunch'
import { useIsUserAuthorized } from '@core/Store/Auth/hooks/useIsUserAuthorized'
import { createStackNavigator, TransitionPresets } from '@react-navigation/stack'
import { useState } from 'react'
import type { HomeNavigatorParams } from '../Navigation/HomeNavigatorParams'
import { HomeNavigatorScreen, NavigatorID } from '../Navigation/NavigatorScreens'
import { NO_HEADER_SHADOW_AND_TITLE_SCREEN_OPTIONS, NO_TITLE } from '../Navigation/navigationOptions'
import { useDefaultScreenOptions } from '../Navigation/useDefaultScreenOptions'
import { AppRatingBulletin } from './AppRating/AppRatingBulletin'
import { HomeScene } from './HomeScene'
import { HomeTabNavigator } from './HomeTabNavigator'
import { RageShakeBulletin } from './RageShakeBulletin'

const GetStartedScreen = createLazyView(() => import('@app/Screens/Accounts/GetStarted/GetStartedScreen'))
const LogInScreen = createLazyView(() => import('@app/Screens/Accounts/LogIn/LogInScreen'))
const SignUpScreen = createLazyView(() => import('@app/Screens/Accounts/SignUp/SignUpScreen'))
const ResetPasswordScreen = createLazyView(
  () => import('@app/Screens/Accounts/ResetPassword/ResetPasswordScreen'),
)
const UpdatePasswordScreen = createLazyView(
  () => import('@app/Screens/Accounts/UpdatePassword/UpdatePasswordScreen'),
)
const UpdateNameScreen = createLazyView(() => import('@app/Screens/Accounts/UpdateName/UpdateNameScreen'))
// One file for both: what two files share is loaded at the start, and the editor is heavy.
const loadNoteScreens = () => import('@app/Screens/Notes/noteScreens')
const AddNoteScreen = createLazyView(async () => ({ default: (await loadNoteScreens()).AddNoteScreen }))
const EditNoteScreen = createLazyView(async () => ({ default: (await loadNoteScreens()).EditNoteScreen }))
const EditCardScreen = createLazyView(async () => ({ default: (await loadNoteScreens()).EditCardScreen }))
const loadLearningScreens = () => import('@app/Screens/Learning/learningScreens')
const LearningScreen = createLazyView(async () => ({ default: (await loadLearningScreens()).LearningScreen }))
const LearningTutorialScreen = createLazyView(async () => ({
  default: (await loadLearningScreens()).LearningTutorialScreen,
}))
const LearningCompleteScreen = createLazyView(async () => ({
  default: (await loadLearningScreens()).LearningCompleteScreen,
}))
const FolderScreen = createLazyView(() => import('@app/Screens/Decks/FolderScreen'))
const DecksArchiveScreen = createLazyView(() => import('@app/Screens/Decks/DecksArchiveScreen'))
const DeckInfoScreen = createLazyView(() => import('@app/Screens/Deck/DeckInfo/DeckInfoScreen'))
const DeckSettingsScreen = createLazyView(() => import('@app/Screens/Deck/DeckSettings/DeckSettingsScreen'))
const AlgorithmSettingsScreen = createLazyView(
  () => import('@app/Screens/Deck/DeckSettings/AlgorithmSettingsScreen'),
)
const AdvancedSettingsScreen = createLazyView(
  () => import('@app/Screens/Deck/DeckSettings/AdvancedSettingsScreen'),
)
const CardPresetsScreen = createLazyView(() => import('@app/Screens/Deck/DeckSettings/CardPresetsScreen'))
const TextToSpeechScreen = createLazyView(() => import('@app/Screens/Deck/DeckSettings/TextToSpeechScreen'))
const DeckShareSettingsScreen = createLazyView(
  () => import('@app/Screens/Deck/DeckSettings/DeckShareSettingsScreen'),
)
const OfflineLearningScreen = createLazyView(
  () => import('@app/Screens/Deck/OfflineLearning/OfflineLearningScreen'),
)
const loadProfileScreens = () => import('@app/Screens/Profile/profileScreens')
const AccountSettingsScreen = createLazyView(async () => ({
  default: (await loadProfileScreens()).AccountSettingsScreen,
}))
const EditProfileScreen = createLazyView(async () => ({
  default: (await loadProfileScreens()).EditProfileScreen,
}))
const DeleteAccountScreen = createLazyView(async () => ({
  default: (await loadProfileScreens()).DeleteAccountScreen,
}))
const PublicProfileScreen = createLazyView(async () => ({
  default: (await loadProfileScreens()).PublicProfileScreen,
}))
const RestoreUserScreen = createLazyView(async () => ({
  default: (await loadProfileScreens()).RestoreUserScreen,
}))
const RestoreUserSupportScreen = createLazyView(async () => ({
  default: (await loadProfileScreens()).RestoreUserSupportScreen,
}))
const WelcomeBackScreen = createLazyView(() => import('@app/Screens/WelcomeBack/WelcomeBackScreen'))
const AppearanceScreen = createLazyView(() => import('@app/Screens/Settings/Appearance/AppearanceScreen'))
const HelpCenterScreen = createLazyView(() => import('@app/Screens/Settings/HelpCenter/HelpCenterScreen'))
const LanguagesScreen = createLazyView(() => import('@app/Screens/Settings/Languages/LanguagesScreen'))
const OfflineSettingsScreen = createLazyView(
  () => import('@app/Screens/Settings/Offline/OfflineSettingsScreen'),
)
const loadActivityScreens = () => import('@app/Screens/Activity/activityScreens')
const ActivityScreen = createLazyView(async () => ({ default: (await loadActivityScreens()).ActivityScreen }))
const StreakAchievementScreen = createLazyView(async () => ({
  default: (await loadActivityScreens()).StreakAchievementScreen,
}))
const loadLibraryScreens = () => import('@app/Screens/Library/libraryScreens')
const LibraryDeckPreviewScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).LibraryDeckPreviewScreen,
}))
const SharedDeckPreviewScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).SharedDeckPreviewScreen,
}))
const LibraryDecksByCategoryScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).LibraryDecksByCategoryScreen,
}))
const LibraryDeckNotesScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).LibraryDeckNotesScreen,
}))
const SharedDeckNotesScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).SharedDeckNotesScreen,
}))
const LibraryDeckRatingsAndReviewsScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).LibraryDeckRatingsAndReviewsScreen,
}))
const LibraryDeckReviewScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).LibraryDeckReviewScreen,
}))
const LibraryDeckFeedbackScreen = createLazyView(async () => ({
  default: (await loadLibraryScreens()).LibraryDeckFeedbackScreen,
}))
const PublishDeckScreen = createLazyView(() => import('@app/Screens/Deck/PublishDeckScreen'))
const ReportDeckScreen = createLazyView(() => import('@app/Screens/Deck/ReportDeck/ReportDeckScreen'))
const ReportDeckProblemDescriptionScreen = createLazyView(
  () => import('@app/Screens/Deck/ReportDeck/ReportDeckProblemDescriptionScreen'),
)
const loadGenerationScreens = () => import('@app/Screens/Generation/generationScreens')
const AICardsGenerationScreen = createLazyView(async () => ({
  default: (await loadGenerationScreens()).AICardsGenerationScreen,
}))
const AIPromptCardsGenerationCompleteScreen = createLazyView(async () => ({
  default: (await loadGenerationScreens()).AIPromptCardsGenerationCompleteScreen,
}))
const PasteNoteScreen = createLazyView(() => import('@app/Screens/Import/PasteNoteScreen'))
const ImportCardsResultScreen = createLazyView(() => import('@app/Screens/Import/ImportCardsResultScreen'))
const PDFPageSelectionScreen = createLazyView(async () => ({
  default: (await loadGenerationScreens()).PDFPageSelectionScreen,
}))
const PDFAutoGeneratePreviewScreen = createLazyView(async () => ({
  default: (await loadGenerationScreens()).PDFAutoGeneratePreviewScreen,
}))
const Wrapped24Screen = createLazyView(() => import('@app/Screens/Wrapped24/Wrapped24Screen'))
const SelectionListScreen = createLazyView(() => import('@app/Screens/Common/SelectionListScreen'))
const WebViewScreen = createLazyView(() => import('@app/Screens/Common/WebViewScreen'))

const Stack = createStackNavigator<HomeNavigatorParams, typeof NavigatorID.Home>()

const bareHeader = NO_HEADER_SHADOW_AND_TITLE_SCREEN_OPTIONS

/** Everything after the onboarding: the tabs, and above them one screen for each thing to do. */
function HomeStack() {
  const isAuthorized = useIsUserAuthorized()
  // Chosen once: later sign-ins and sign-outs move the user by themselves.
  const [initialRouteName] = useState(() => {
    // Asked in any case: it notes the time of this start.
    const isBack = checkIsBackAfterLongTime()
    if (!isAuthorized) return HomeNavigatorScreen.GetStarted
    return isBack ? HomeNavigatorScreen.WelcomeBack : HomeNavigatorScreen.Root
  })

  return (
    <Stack.Navigator
      id={NavigatorID.Home}
      initialRouteName={initialRouteName}
      screenOptions={useDefaultScreenOptions()}
      // Called as a function by the navigator: hooks need a component.
      screenLayout={({ route, children }) => (
        <HomeScene name={route.name} path={route.path}>
          {children}
        </HomeScene>
      )}
    >
      <Stack.Screen
        name="HomeRoot"
        component={HomeTabNavigator}
        options={{ headerShown: false, gestureEnabled: false }}
      />
      <Stack.Screen name="GetStarted" component={GetStartedScreen} options={bareHeader} />
      <Stack.Screen name="LogIn" component={LogInScreen} options={bareHeader} />
      <Stack.Screen name="SignUpEmail" component={SignUpScreen} options={bareHeader} />
      <Stack.Screen name="ResetPassword" component={ResetPasswordScreen} options={bareHeader} />
      <Stack.Screen
        name="UpdatePassword"
        component={UpdatePasswordScreen}
        options={{ title: CoreI18n.t('UpdatePassword_Title') }}
      />
      <Stack.Screen
        name="UpdateName"
        component={UpdateNameScreen}
        options={{ ...bareHeader, gestureEnabled: false, headerLeft: () => null }}
      />
      <Stack.Screen name="Folder" component={FolderScreen} options={{ headerTitle: NO_TITLE }} />
      <Stack.Screen
        name="DecksArchive"
        component={DecksArchiveScreen}
        options={{ title: I18n.t('DecksArchive_title') }}
      />
      <Stack.Screen
        name="DeckInfo"
        component={DeckInfoScreen}
        // It turns into a search field, for which iOS would take it out of its place above all screens.
        options={{ headerTitle: NO_TITLE, headerMode: 'screen' }}
      />
      <Stack.Screen
        name="DeckSettings"
        component={DeckSettingsScreen}
        options={{ title: I18n.t('ScreenTitles_Settings') }}
      />
      <Stack.Screen
        name="AlgorithmSettings"
        component={AlgorithmSettingsScreen}
        options={{ title: I18n.t('DeckSettings_Algorithm_settings') }}
      />
      <Stack.Screen
        name="AlgorithmAdvancedSettings"
        component={AdvancedSettingsScreen}
        options={{ title: CoreI18n.t('DeckSettings_Advanced_settings') }}
      />
      <Stack.Screen
        name="CardPresets"
        component={CardPresetsScreen}
        options={{
          title: CoreI18n.t('CardStyle_title'),
          headerRight: () => <CardPresetsRightNavigationHeader />,
        }}
      />
      <Stack.Screen
        name="TextToSpeech"
        component={TextToSpeechScreen}
        options={{ title: CoreI18n.t('DeckSettings_Text_to_speech') }}
      />
      <Stack.Screen
        name="DeckShareSettings"
        component={DeckShareSettingsScreen}
        options={{ title: I18n.t('ScreenTitles_DeckShareSettings') }}
      />
      <Stack.Screen
        name="OfflineLearning"
        component={OfflineLearningScreen}
        options={{ title: CoreI18n.t('DeckInfo_Settings_DeckSection_OfflineMode') }}
      />
      <Stack.Screen
        name="AccountSettings"
        component={AccountSettingsScreen}
        options={{ title: CoreI18n.t('AccountSettings_title') }}
      />
      <Stack.Screen
        name="EditProfile"
        component={EditProfileScreen}
        options={{ title: CoreI18n.t('EditProfile_title') }}
      />
      <Stack.Screen name="DeleteAccount" component={DeleteAccountScreen} options={bareHeader} />
      <Stack.Screen name="PublicProfile" component={PublicProfileScreen} options={bareHeader} />
      <Stack.Screen name="RestoreUser" component={RestoreUserScreen} options={bareHeader} />
      <Stack.Screen name="RestoreUserSupport" component={RestoreUserSupportScreen} options={bareHeader} />
      <Stack.Screen name="WelcomeBack" component={WelcomeBackScreen} options={{ headerShown: false }} />
      <Stack.Screen
        name="Appearance"
        component={AppearanceScreen}
        options={{ title: I18n.t('ScreenTitles_Appearance') }}
      />
      <Stack.Screen name="Faq" component={HelpCenterScreen} options={bareHeader} />
      <Stack.Screen
        name="Languages"
        component={LanguagesScreen}
        options={{ title: I18n.t('Settings_change_language_header') }}
      />
      <Stack.Screen
        name="OfflineSettings"
        component={OfflineSettingsScreen}
        options={{ title: I18n.t('Settings_offline') }}
      />
      <Stack.Screen name="AddNote" component={AddNoteScreen} options={{ headerShown: false }} />
      <Stack.Screen name="EditNote" component={EditNoteScreen} options={{ headerShown: false }} />
      <Stack.Screen name="EditCard" component={EditCardScreen} options={{ headerShown: false }} />
      <Stack.Screen
        name="Learning"
        component={LearningScreen}
        options={({ route }) => ({
          headerTitle: NO_TITLE,
          gestureEnabled: false,
          animation: route.params.isPushAnimationDisabled ? 'none' : 'default',
        })}
      />
      <Stack.Screen
        name="LearningTutorial"
        component={LearningTutorialScreen}
        options={{ headerTitle: NO_TITLE, gestureEnabled: false }}
      />
      <Stack.Screen
        name="LearningComplete"
        component={LearningCompleteScreen}
        options={{ headerShown: false, gestureEnabled: false }}
      />
      <Stack.Screen
        name="Activity"
        component={ActivityScreen}
        options={{ title: I18n.t('ScreenTitles_Activity'), headerShadowVisible: false }}
      />
      <Stack.Screen
        name="StreakAchievement"
        component={StreakAchievementScreen}
        options={{ headerShown: false, gestureEnabled: false }}
      />
      <Stack.Screen
        name="Wrapped24"
        component={Wrapped24Screen}
        options={{
          ...TransitionPresets.ModalSlideFromBottomIOS,
          headerShown: false,
          cardStyle: { borderRadius: Radius.L },
        }}
      />
      <Stack.Screen
        name="LibraryDeckPreview"
        component={LibraryDeckPreviewScreen}
        options={{ headerTitle: NO_TITLE }}
      />
      <Stack.Screen
        name="SharedDeckPreview"
        component={SharedDeckPreviewScreen}
        options={{ headerTitle: NO_TITLE }}
      />
      <Stack.Screen
        name="LibraryDecksByCategory"
        component={LibraryDecksByCategoryScreen}
        options={{ title: '' }}
      />
      <Stack.Screen
        name="LibraryDeckNotes"
        component={LibraryDeckNotesScreen}
        options={{ title: CoreI18n.t('CardsList_cards_in_deck') }}
      />
      <Stack.Screen
        name="SharedDeckNotes"
        component={SharedDeckNotesScreen}
        options={{ title: CoreI18n.t('CardsList_cards_in_deck') }}
      />
      <Stack.Screen
        name="LibraryDeckRatingsAndReviews"
        component={LibraryDeckRatingsAndReviewsScreen}
        options={{ title: CoreI18n.t('Deck_ratings_and_reviews') }}
      />
      <Stack.Screen
        name="LibraryDeckReview"
        component={LibraryDeckReviewScreen}
        options={{ title: CoreI18n.t('Deck_ratings_and_reviews') }}
      />
      <Stack.Screen name="LibraryDeckFeedback" component={LibraryDeckFeedbackScreen} options={bareHeader} />
      <Stack.Screen
        name="DeckPublishSettings"
        component={PublishDeckScreen}
        options={{ title: CoreI18n.t('DeckSettings_Publish_deck') }}
      />
      <Stack.Screen
        name="ReportDeck"
        component={ReportDeckScreen}
        options={{ title: CoreI18n.t('DeckSettings_Report_problem') }}
      />
      <Stack.Screen
        name="ReportDeckProblemDescription"
        component={ReportDeckProblemDescriptionScreen}
        options={{ title: CoreI18n.t('DeckSettings_Report_problem') }}
      />
      <Stack.Screen
        name="AICardsGeneration"
        component={AICardsGenerationScreen}
        options={{ title: I18n.t('AICardsGeneration_title') }}
      />
      <Stack.Screen
        name="AIPromptCardsGenerationComplete"
        component={AIPromptCardsGenerationCompleteScreen}
        options={{ title: I18n.t('AICardsGeneration_title'), gestureEnabled: false }}
      />
      <Stack.Screen name="PasteNote" component={PasteNoteScreen} />
      <Stack.Screen
        name="ImportCardsResult"
        component={ImportCardsResultScreen}
        options={{ gestureEnabled: false }}
      />
      <Stack.Screen
        name="PDFPageSelection"
        component={PDFPageSelectionScreen}
        options={{ title: CoreI18n.t('PDFPageSelection_title') }}
      />
      <Stack.Screen
        name="PDFAutoGeneratePreview"
        component={PDFAutoGeneratePreviewScreen}
        options={{ title: CoreI18n.t('PDFAutoGeneratePreview_title') }}
      />
      <Stack.Screen name="SelectionList" component={SelectionListScreen} />
      <Stack.Screen name="WebView" component={WebViewScreen} />
    </Stack.Navigator>
  )
}

/** The screens, and the sheets that come up above any of them. */
export default function HomeNavigator() {
  return (
    <>
      <HomeStack />
      <AppRatingBulletin />
      {ShakeDetector.isAvailable && <RageShakeBulletin />}
    </>
  )
}
