import { CommonActions, type NavigationProp, useNavigation } from '@react-navigation/native'
import type { StackNavigationProp } from '@react-navigation/stack'
import { useMemo } from 'react'
import { getHomeRoutes } from '../Links/linking'
import type { HomeNavigatorParams } from './HomeNavigatorParams'
import { HomeNavigatorScreen, NavigatorID } from './NavigatorScreens'

type HomeStack = StackNavigationProp<HomeNavigatorParams>

type HomeNavigation = HomeStack & {
  /** Leaves the tabs as the only route, or what an address stands for: nothing that was open lies beneath. */
  resetToRoot: (address?: string) => void
  /** Leaves the get-started screen as the only route, for somebody who is no longer or not yet signed in. */
  resetToGetStarted: (returnTo?: string) => void
}

/** The home stack, from any screen in it or in one of its tabs. */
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
        // As the same stack as before: else the browser's own way back would still lead into what was open.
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
