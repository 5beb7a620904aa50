import { NavigatorID } from '@app/App/Navigation/NavigatorScreens'
import { deckCardsChangedAction } from '@core/Store/Decks/DeckEvents'
import { closeSessionAction } from '@core/Store/Learning/LearningActions'
import { buildDeck } from '@core/Testing/Builders/buildDeck'
import { createScreenFocus } from '@core/Testing/createScreenFocus'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationContext } from '@react-navigation/native'
import { useStudyDeck } from './useStudyDeck'

const nested = buildDeck({ id: 2, isRootDeck: false })

function Page({ reloadDeck }: { reloadDeck: () => void }) {
  useStudyDeck(nested, reloadDeck)
  return null
}

test.each([
  ['study', closeSessionAction({ deckId: 1 })],
  ['a change of the cards', deckCardsChangedAction({ deckId: 1, isEveryCardAffected: false })],
])('the page of a nested deck loads again after %s on the page of its top deck', async (_, event) => {
  const reloadDeck = jest.fn()
  const { navigation, setFocused } = createScreenFocus()
  const { store } = await renderWithStore(
    <NavigationContext value={Object.assign(navigation, { getId: () => NavigatorID.Home })}>
      <Page reloadDeck={reloadDeck} />
    </NavigationContext>,
  )
  const leaveAndReturn = async () => {
    for (const isFocused of [false, true]) await setFocused(isFocused)
  }
  await leaveAndReturn()
  expect(reloadDeck).not.toHaveBeenCalled()
  store.dispatch(event)
  await leaveAndReturn()
  await leaveAndReturn()
  expect(reloadDeck).toHaveBeenCalledTimes(1)
})
