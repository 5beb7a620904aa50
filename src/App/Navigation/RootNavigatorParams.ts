import type { NavigationProp, NavigatorScreenParams } from '@react-navigation/native'
import type { HomeNavigatorParams } from './HomeNavigatorParams'

export type RootNavigatorParams = {
  Splash: undefined
  Onboarding: undefined
  Home: NavigatorScreenParams<HomeNavigatorParams> | undefined
  /** Only in builds for testers. */
  Debug: undefined
}

export type RootNavigation = NavigationProp<RootNavigatorParams>
