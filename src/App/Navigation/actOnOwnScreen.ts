import type { NavigationAction, NavigationState, Router } from '@react-navigation/native'

const OWN_ACTIONS = ['GO_BACK', 'POP', 'REPLACE']

/**
 * Lets `goBack`, `pop` and `replace` close only the screen that calls them, and do nothing once it has closed. Without
 * this they close the screen in front: a late answer would take away what the user has opened since.
 */
export const actOnOwnScreen = <State extends NavigationState, Action extends NavigationAction>({
  getStateForAction,
}: Router<State, Action>): Partial<Router<State, Action>> => ({
  getStateForAction(state, action, options) {
    const { type, source, target } = action
    if (!source || target || !OWN_ACTIONS.includes(type)) return getStateForAction(state, action, options)
    const isOpen = state.routes.some(({ key }) => key === source)
    return isOpen ? getStateForAction(state, { ...action, target: state.key }, options) : state
  },
})
