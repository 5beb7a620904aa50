import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { loadSharedDeckAction } from '../DeckSharingActions'
import { useLoadSharedDeck } from './useLoadSharedDeck'

test.each([
  ['is told', 'stays', 1],
  ['is not told', 'has left', 0],
])('a user %s that the link is dead if they %s', async (_, end, alerts) => {
  const { shown, disconnect } = recordAlerts()
  const { actions, unmount } = await renderHookWithStore(() => useLoadSharedDeck('former', () => undefined))
  if (end === 'has left') await unmount()
  await act(async () =>
    actions.find(loadSharedDeckAction.match)?.payload.onComplete({ error: new Error('Gone') }),
  )
  expect(shown).toHaveLength(alerts)
  disconnect()
})
