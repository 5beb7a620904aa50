import { Config } from '@core/Config/Config'
import {
  getPathFromState,
  type LinkingOptions,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native'
import {
  DecksNavigatorScreen,
  HomeNavigatorScreen,
  HomeTabNavigatorScreen,
  RootNavigatorScreen,
} from '../Navigation/NavigatorScreens'
import type { RootNavigatorParams } from '../Navigation/RootNavigatorParams'

const { appScheme, universalLinkProduction, universalLinkStaging } = Config.deepLinking.prefixes

const decksTab = { screens: { [DecksNavigatorScreen.Root]: 'decks' } }

/** The addresses that open a screen from outside. */
const config: LinkingOptions<RootNavigatorParams>['config'] = {
  screens: {
    [RootNavigatorScreen.Home]: {
      initialRouteName: HomeNavigatorScreen.Root,
      screens: {
        [HomeNavigatorScreen.Root]: { screens: { [HomeTabNavigatorScreen.Decks]: decksTab } },
      },
    },
  },
}

const ADDRESSES = [/^\/decks$/]

type State = NavigationState | PartialState<NavigationState>

/**
 * Most screens take records and callbacks, which no address can carry: the browser shows "/" for them. Its back
 * button works all the same, and a reload leads home.
 */
function getAddress(state: State, options: Parameters<typeof getPathFromState>[1]): string {
  const path = getPathFromState(state, options)
  return ADDRESSES.some(address => address.test(path)) ? path : '/'
}

export const linking: LinkingOptions<RootNavigatorParams> = {
  prefixes: [appScheme, universalLinkProduction, universalLinkStaging],
  config,
  getPathFromState: getAddress,
}
