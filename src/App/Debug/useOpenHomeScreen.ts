import { useNavigation } from '@react-navigation/native'
import type { RootNavigation, RootNavigatorParams } from '../Navigation/RootNavigatorParams'

/** Closes the tools and opens a screen of the app. Undefined during the onboarding, when these screens do not exist. */
export function useOpenHomeScreen() {
  const root = useNavigation().getParent<RootNavigation>()
  if (!root?.getState().routeNames.includes('Home')) return undefined
  return (screen: RootNavigatorParams['Home']) => root.navigate('Home', screen, { pop: true })
}
