import { CommonActions, type NavigationProp, useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useMemo } from 'react'
import { getHomeRoutes } from '../Links/linking'
import type { HomeNavigatorParams } from './HomeNavigatorParams'
import { HomeNavigatorScreen, NavigatorID } from './NavigatorScreens'

type HomeStack = StackNavigationProp<HomeNavigatorParams>

type HomeNavigation = HomeStack & {
  /** Replaces all open screens by the tabs or the given address. */
  resetToRoot: (address?: string) => void
  /** Replaces all open screens by the get-started screen, for users who are not signed in. */
  resetToGetStarted: (returnTo?: string) => void
}

/** The home stack, from any of its screens or tabs. */
export function useHomeNavigation(): HomeNavigation {
  const navigation = useNavigation<NavigationProp<HomeNavigatorParams>>()
  const home = navigation.getId() === NavigatorID.Home ? navigation : navigation.getParent(NavigatorID.Home)
  if (!home) throw new Error('useHomeNavigation needs a screen of the home stack above it')

  return useMemo(() => {
    const stack = home as HomeStack
    return {
      ...stack,
      resetToRoot: address => {
        const routes = (address && getHomeRoutes(address)) || [{ name: HomeNavigatorScreen.Root }]
        // Keeps the stack's key: otherwise the browser's back button would still lead to the closed screens.
        stack.dispatch(state => CommonActions.reset({ ...state, index: routes.length - 1, routes }))
      },
      resetToGetStarted: returnTo =>
        stack.reset({
          index: 0,
          routes: [{ name: HomeNavigatorScreen.GetStarted, params: { isUserAuthorized: false, returnTo } }],
        }),
    }
  }, [home])
}
