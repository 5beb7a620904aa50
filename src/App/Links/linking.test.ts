import { getHomeRoutes, linking } from './linking'

test('an address of the app itself may say where the user came from, one that people open may not', () => {
  const address = '/decks/5/sharing?from=deck_screen'
  expect(getHomeRoutes(address)?.at(-1)?.params).toEqual({ deckId: 5, from: 'deck_screen' })
  const opened = linking.getStateFromPath?.(address)
  expect(opened?.routes[0]?.state?.routes.at(-1)?.params).toEqual({ deckId: 5 })
})
