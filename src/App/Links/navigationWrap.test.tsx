import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationIndependentTree, usePreventRemove } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Linking, Text } from 'react-native'
import { navigationWrap } from './navigationWrap'

const Root = createStackNavigator()
const Stack = createStackNavigator()
const ask = jest.fn()

function SharedDeck() {
  usePreventRemove(true, ask)
  return <Text>Shared deck</Text>
}
const Home = () => (
  <Stack.Navigator>
    <Stack.Screen name="HomeRoot">{() => <Text>Decks</Text>}</Stack.Screen>
    <Stack.Screen name="SharedDeckPreview" component={SharedDeck} />
  </Stack.Navigator>
)

test('a link that is tapped during the onboarding opens after it, and asks before it closes other screens', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(null)
  const listen = jest.spyOn(Linking, 'addEventListener')
  const tap = (url: string) => act(async () => listen.mock.calls.at(-1)?.[1]({ url }))
  let finishOnboarding = () => {}
  const App = navigationWrap(() => {
    const [isComplete, setIsComplete] = useState(false)
    finishOnboarding = () => setIsComplete(true)
    return (
      <Root.Navigator>
        {isComplete ? (
          <Root.Screen name="Home" component={Home} />
        ) : (
          <Root.Screen name="Onboarding">{() => <Text>Welcome</Text>}</Root.Screen>
        )}
      </Root.Navigator>
    )
  })
  await renderWithStore(
    // The app has its own container.
    <NavigationIndependentTree>
      <App />
    </NavigationIndependentTree>,
  )
  await screen.findByText('Welcome')

  await tap('tavo://shared_deck/abc')
  expect(screen.getByText('Welcome')).toBeTruthy()
  await act(async () => finishOnboarding())
  expect(await screen.findByText('Shared deck')).toBeTruthy()

  await tap('tavo://decks')
  expect(ask).toHaveBeenCalledTimes(1)
  expect(screen.getByText('Shared deck')).toBeTruthy()
})
