import { useNavigation } from '@react-navigation/native'
import type { RootNavigation, RootNavigatorParams } from '../Navigation/RootNavigatorParams'

/** Leaves the tools for a screen of the app. Nothing while the onboarding stands in the place of those. */
export function useOpenHomeScreen() {
  const root = useNavigation().getParent<RootNavigation>()
  if (!root?.getState().routeNames.includes('Home')) return undefined
  return (screen: RootNavigatorParams['Home']) => root.navigate('Home', screen, { pop: true })
}
