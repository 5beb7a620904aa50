import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { loadDeckAction } from '../DecksActions'
import { useLoadDeck } from './useLoadDeck'

test('a screen that waits for a deck goes on without a connection too, but not after a refusal', async () => {
  const { shown, disconnect } = recordAlerts()
  const { actions, getResult } = await renderHookWithStore(useLoadDeck)
  const onSuccess = jest.fn()
  const load = async (result?: { error: Error }) => {
    await act(() => getResult().loadDeck(1, onSuccess))
    expect(getResult().isLoadingDeck).toBe(true)
    await act(async () => actions.findLast(loadDeckAction.match)?.payload.onComplete?.(result))
    expect(getResult().isLoadingDeck).toBe(false)
  }

  // Without a request, the saga answers with neither data nor an error.
  await load()
  expect(onSuccess).toHaveBeenCalledTimes(1)
  const error = new Error('No such deck')
  await load({ error })
  expect(onSuccess).toHaveBeenCalledTimes(1)
  expect(shown).toEqual([['showError', error]])
  disconnect()
})
