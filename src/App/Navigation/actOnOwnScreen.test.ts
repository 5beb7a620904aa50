import { CommonActions, StackActions, StackRouter } from '@react-navigation/native'
import { actOnOwnScreen } from './actOnOwnScreen'

const routeNames = ['Home', 'Deck', 'Note', 'Settings']
const options = { routeNames, routeParamList: {}, routeGetIdList: {} }
const original = StackRouter({})
const { getStateForAction } = { ...original, ...actOnOwnScreen(original) }

/** The screens after an action of one of them, while "Note" is in front. */
function act(source: string | undefined, action: Parameters<typeof getStateForAction>[1]) {
  const routes = ['Home', 'Deck', 'Note'].map(name => ({ key: name, name }))
  const state = original.getRehydratedState({ routes }, options)
  const next = getStateForAction(state, { ...action, source }, options)
  return next?.routes.map(({ name }) => name)
}

test.each([
  ['the screen in front', 'Note', CommonActions.goBack(), ['Home', 'Deck']],
  ['a covered screen', 'Deck', CommonActions.goBack(), ['Home', 'Note']],
  ['a covered screen', 'Deck', StackActions.replace('Settings'), ['Home', 'Settings', 'Note']],
  ['a closed screen', 'Settings', CommonActions.goBack(), ['Home', 'Deck', 'Note']],
  ['a closed screen', 'Settings', StackActions.replace('Settings'), ['Home', 'Deck', 'Note']],
  ['the phone', undefined, CommonActions.goBack(), ['Home', 'Deck']],
])('%s (%s) closes no other screen: %j', (_, source, action, screens) =>
  expect(act(source, action)).toEqual(screens),
)
