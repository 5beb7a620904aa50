import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { ThemeProvider } from '@core/DesignSystem/Themes/ThemeProvider'
import { DisplayFont } from '@core/Platform/DisplayFont'
import { createStackNavigator } from '@react-navigation/stack'
import { useMemo } from 'react'
import { useReducedMotion } from 'react-native-reanimated'
import { createScreenOptions } from './createScreenOptions'
import type { OnboardingV4Params } from './OnboardingV4NavigatorScreen'
import { SharedHeaderV4 } from './SharedHeaderV4'
import { StartScreen } from './Steps/StartScreen'
import { withBackground } from './withBackground'

DisplayFont.install()

const Stack = createStackNavigator<OnboardingV4Params>()

const CARD_STYLE = { backgroundColor: 'transparent' }

const Start = withBackground(StartScreen, 'sky')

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
        <Stack.Screen name="OnboardingV4Start" component={Start} />
      </Stack.Navigator>
    </ThemeProvider>
  )
}
