import type { NavigatorScreenParams } from '@react-navigation/native'
import type { HomeNavigatorParams } from './HomeNavigatorParams'

export type RootNavigatorParams = {
  Splash: undefined
  Onboarding: undefined
  Home: NavigatorScreenParams<HomeNavigatorParams> | undefined
}
