import { NavigatorID } from '@app/App/Navigation/NavigatorScreens'
import { loadDeckAction } from '@core/Store/Decks/DecksActions'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { createScreenFocus } from '@core/Testing/createScreenFocus'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationContext } from '@react-navigation/native'
import { fireEvent, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import DeckSettingsScreen from './DeckSettingsScreen'

type Props = ComponentProps<typeof DeckSettingsScreen>

test('a nested deck loads again when the user returns from its top deck, but not from a screen of its own', async () => {
  const screenFocus = createScreenFocus()
  const push = jest.fn()
  const navigation: Props['navigation'] = Object.assign(screenFocus.navigation, {
    getId: () => NavigatorID.Home,
    push,
  })
  const hierarchy = [{ id: 1, rootDeckId: 1, children: [{ id: 2, rootDeckId: 1, children: [] }] }]
  const decks = [
    buildDeck({ id: 1, name: 'Biology' }),
    buildDeck({ id: 2, name: 'Cells', isRootDeck: false }),
  ]
  const { actions } = await renderWithStore(
    <NavigationContext value={navigation}>
      <DeckSettingsScreen
        navigation={navigation}
        route={{ key: '', name: 'DeckSettings', params: { deckId: 2 } }}
      />
    </NavigationContext>,
    { state: { decks: { decks, hierarchy } } },
  )
  const leaveAndReturn = async () => {
    for (const isFocused of [false, true]) await screenFocus.setFocused(isFocused)
    return actions.filter(loadDeckAction.match).map(({ payload }) => payload.deckId)
  }
  expect(await leaveAndReturn()).toEqual([])
  await fireEvent.press(screen.getByText('Biology'))
  expect(push).toHaveBeenCalledWith('DeckInfo', { deckId: 1 })
  expect(await leaveAndReturn()).toEqual([2])
  expect(await leaveAndReturn()).toEqual([2])
})
