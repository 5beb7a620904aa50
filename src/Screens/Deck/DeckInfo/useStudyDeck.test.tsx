import { NavigatorID } from '@app/App/Navigation/NavigatorScreens'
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

test('the page of a nested deck loads again after study that began on the page of its top deck', async () => {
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
  store.dispatch(closeSessionAction({ deckId: 1 }))
  await leaveAndReturn()
  await leaveAndReturn()
  expect(reloadDeck).toHaveBeenCalledTimes(1)
})
