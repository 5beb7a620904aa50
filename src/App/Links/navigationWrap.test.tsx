import { renderWithStore } from '@core/Testing/renderWithStore'
import { NavigationIndependentTree } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, screen } from '@testing-library/react-native'
import { useState } from 'react'
import { Linking, Text } from 'react-native'
import { navigationWrap } from './navigationWrap'

const Root = createStackNavigator()
const Stack = createStackNavigator()

const Home = () => (
  <Stack.Navigator>
    <Stack.Screen name="HomeRoot">{() => <Text>Decks</Text>}</Stack.Screen>
    <Stack.Screen name="SharedDeckPreview">{() => <Text>Shared deck</Text>}</Stack.Screen>
  </Stack.Navigator>
)

test('a link to a shared deck that a newcomer taps during the onboarding opens after it', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue(null)
  const listen = jest.spyOn(Linking, 'addEventListener')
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

  const open = listen.mock.calls.at(-1)?.[1]
  await act(async () => open?.({ url: 'tavo://shared_deck/abc' }))
  expect(screen.getByText('Welcome')).toBeTruthy()
  await act(async () => finishOnboarding())
  expect(await screen.findByText('Shared deck')).toBeTruthy()
})
