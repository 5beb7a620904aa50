import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { ThemeProvider } from '@core/DesignSystem/Themes/ThemeProvider'
import { DisplayFont } from '@core/Platform/DisplayFont'
import { createStackNavigator } from '@react-navigation/stack'
import { type ComponentType, useMemo } from 'react'
import { useReducedMotion } from 'react-native-reanimated'
import { createScreenOptions } from './createScreenOptions'
import { V4_FLOW_STEPS } from './getV4FlowProgress'
import type { OnboardingV4Params, OnboardingV4Route } from './OnboardingV4NavigatorScreen'
import { ScreenErrorBoundary } from './ScreenErrorBoundary'
import { SharedHeaderV4 } from './SharedHeaderV4'
import { CompletionScreen } from './Steps/CompletionScreen'
import { DetailSubjectScreen } from './Steps/DetailSubjectScreen'
import { Diff1Screen } from './Steps/Diff1Screen'
import { Diff2Screen } from './Steps/Diff2Screen'
import { Diff3Screen } from './Steps/Diff3Screen'
import { ExamDateScreen } from './Steps/ExamDateScreen'
import { Intro2Screen } from './Steps/Intro2Screen'
import { LoadingScreen } from './Steps/LoadingScreen'
import { NotificationScreen } from './Steps/NotificationScreen'
import { PurposeScreen } from './Steps/PurposeScreen'
import { StartScreen } from './Steps/StartScreen'
import { SubjectScreen } from './Steps/SubjectScreen'
import { withBackground } from './withBackground'

DisplayFont.install()

const Stack = createStackNavigator<OnboardingV4Params>()

// In a browser, cards grow with their content unless they are told to fill the window.
const CARD_STYLE = { flex: 1, backgroundColor: 'transparent' }

const SafeLoadingScreen = () => (
  <ScreenErrorBoundary name="Loading">
    <LoadingScreen />
  </ScreenErrorBoundary>
)

const COMPONENTS: Record<OnboardingV4Route, ComponentType> = {
  OnboardingV4Start: withBackground(StartScreen, 'sky'),
  OnboardingV4Intro2: withBackground(Intro2Screen, 'sky'),
  OnboardingV4Purpose: withBackground(PurposeScreen, 'sky'),
  OnboardingV4Subject: withBackground(SubjectScreen, 'sky'),
  OnboardingV4DetailSubject: withBackground(DetailSubjectScreen, 'sky'),
  OnboardingV4Loading: withBackground(SafeLoadingScreen, 'purple', { hidePattern: true }),
  OnboardingV4Diff1: withBackground(Diff1Screen, 'purple'),
  OnboardingV4ExamDate: withBackground(ExamDateScreen, 'sky'),
  OnboardingV4Diff2: withBackground(Diff2Screen, 'green'),
  OnboardingV4Diff3: withBackground(Diff3Screen, 'yellow'),
  OnboardingV4Completion: withBackground(CompletionScreen, 'lightBlue'),
  OnboardingV4Notification: withBackground(NotificationScreen, 'blue'),
}

/** What a newcomer goes through before the app opens: always in light colours. */
export default function OnboardingV4Navigator() {
  const isMotionReduced = useReducedMotion()
  const screenOptions = useMemo(() => createScreenOptions(CARD_STYLE, isMotionReduced), [isMotionReduced])
  return (
    <ThemeProvider forceThemeID={ThemeID.light} requiresUserAuthorization={false}>
      <Stack.Navigator
        screenOptions={screenOptions}
        layout={({ state, navigation, children }) => (
          <>
            <SharedHeaderV4
              route={state.routes[state.index]?.name ?? 'OnboardingV4Start'}
              onRequestBack={navigation.goBack}
            />
            {children}
          </>
        )}
      >
        {V4_FLOW_STEPS.map(name => (
          <Stack.Screen key={name} name={name} component={COMPONENTS[name]} />
        ))}
      </Stack.Navigator>
    </ThemeProvider>
  )
}
