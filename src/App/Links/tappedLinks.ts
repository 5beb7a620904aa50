import {
  getActionFromState,
  type NavigationAction,
  type NavigationContainerRef,
} from '@react-navigation/native'
import { RootNavigatorScreen } from '../Navigation/NavigatorScreens'
import type { RootNavigatorParams } from '../Navigation/RootNavigatorParams'
import { HOME_ADDRESSES } from './linking'

type Container = NavigationContainerRef<RootNavigatorParams>
type CreateAction = typeof getActionFromState

const getHome = (container: Container) =>
  container.getRootState()?.routes.find(({ name }) => name === RootNavigatorScreen.Home)

/**
 * Opens a link in the home stack itself. Through the root, the library would change the stack while it renders, without
 * asking the screens that close: a half-written card would be lost, and a study session would not end.
 */
export const createLinkAction =
  (container: Container): CreateAction =>
  (state, config) => {
    const target = getHome(container)?.state?.key
    const linked = state.routes[0]?.state
    const action = target && linked && getActionFromState(linked, HOME_ADDRESSES)
    return action ? { ...action, target } : getActionFromState(state, config)
  }

/**
 * The link that a newcomer has tapped during the onboarding, such as a friend's to a shared deck. Its screen exists only
 * afterwards.
 */
let waitingLink: NavigationAction | undefined

/** Keeps a link to a screen of the home stack, which is not there yet. Returns whether the action was one. */
export function keepLink(action: NavigationAction) {
  const { payload } = action
  const isLink = payload !== undefined && 'name' in payload && payload.name === RootNavigatorScreen.Home
  if (isLink) waitingLink = action
  return isLink
}

export function openKeptLink(container: Container) {
  if (!waitingLink || !getHome(container)) return
  const link = waitingLink
  waitingLink = undefined
  container.dispatch(link)
}
