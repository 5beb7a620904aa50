import { NavigatorID } from '@app/App/Navigation/NavigatorScreens'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { updateDeckAction } from '@core/Store/Decks/DecksActions'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { buildNote } from '@core/Testing/Builders/buildNote'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationContext } from '@react-navigation/native'
import { act, fireEvent, screen } from '@testing-library/react-native'
import type { ComponentProps } from 'react'
import { AIPromptCardsGenerationCompleteScreen } from './AIPromptCardsGenerationCompleteScreen'

type Props = ComponentProps<typeof AIPromptCardsGenerationCompleteScreen>

const alerts = recordAlerts()
beforeAll(() => SyncStorage.init())
afterAll(() => alerts.disconnect())

test('made cards can be saved again after the name of their deck was refused', async () => {
  const deck = buildDeck()
  let beforeRemove = (_event: { preventDefault: () => void }) => {}
  const navigation: object = {
    getId: () => NavigatorID.Home,
    isFocused: () => true,
    dispatch: jest.fn(),
    addListener(name: string, listener: typeof beforeRemove) {
      if (name === 'beforeRemove') beforeRemove = listener
      return () => undefined
    },
  }
  const params = { deckId: deck.id, initialDeckName: 'The cell', isNewDeck: true }
  const { actions } = await renderWithStore(
    <NavigationContext value={navigation as never}>
      <AIPromptCardsGenerationCompleteScreen
        navigation={navigation as Props['navigation']}
        route={{ key: '', name: 'AIPromptCardsGenerationComplete', params }}
      />
    </NavigationContext>,
    { state: { decks: { decks: [deck] }, notes: { aiPromptNotes: [buildNote()] } } },
  )
  const save = async (answer?: Error) => {
    await fireEvent.press(screen.getByLabelText('Save'))
    await act(() => actions.findLast(updateDeckAction.match)?.payload.onComplete?.(answer))
  }
  const checkIsHeld = () => {
    const preventDefault = jest.fn()
    beforeRemove({ preventDefault })
    return preventDefault.mock.calls.length > 0
  }
  await save(new Error('This name is taken'))
  // Leaving now would delete the deck with its cards.
  expect(checkIsHeld()).toBe(true)
  await save()
  expect(actions.filter(updateDeckAction.match)).toHaveLength(2)
  expect(checkIsHeld()).toBe(false)
  expect(alerts.shown.map(([kind]) => kind)).toEqual(['showError', 'confirmDestructive'])
})
