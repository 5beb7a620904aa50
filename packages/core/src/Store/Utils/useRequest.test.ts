import type { APIResult } from '@core/API/types'
import { recordAlerts } from '@core/Testing/recordAlerts'
import { renderHookWithStore } from '@core/Testing/renderHookWithStore'
import { act } from '@testing-library/react-native'
import { useRequest } from './useRequest'

const createResponse = <Data>(data: Data) => ({
  method: 'GET',
  logPath: 'test',
  status: 200,
  headers: {},
  data,
})

test('a request is followed until its answer, and a failure is shown unless the caller handles it', async () => {
  const answers: ((result: APIResult<string>) => void)[] = []
  const request = (_name: string) => new Promise<APIResult<string>>(resolve => answers.push(resolve))
  const { shown, disconnect } = recordAlerts()
  const { getResult } = await renderHookWithStore(() => useRequest(request))
  const [onEnd, onSuccess, onFailure] = [jest.fn(), jest.fn(), jest.fn()]
  const error = new Error('Refused')

  await act(() => getResult()[0]('first', { onEnd, onSuccess }))
  await act(() => getResult()[0]('second', { onEnd, onFailure }))
  await act(async () => answers[0]?.({ response: createResponse('done') }))
  expect(onSuccess).toHaveBeenCalledWith('done')
  expect(getResult()[1]).toBe(true)
  await act(async () => answers[1]?.({ error }))
  expect(onFailure).toHaveBeenCalledWith(error)
  expect(onEnd).toHaveBeenCalledTimes(2)
  expect(getResult()[1]).toBe(false)
  expect(shown).toEqual([])

  await act(() => getResult()[0]('third'))
  await act(async () => answers[2]?.({ error }))
  expect(shown).toEqual([['showError', error]])
  disconnect()
})

test('what leads to another screen blocks the app until its answer, also after the user has gone back', async () => {
  const { promise, resolve } = Promise.withResolvers<APIResult<string>>()
  const request = (_name: string) => promise
  const { getResult, store, unmount } = await renderHookWithStore(() =>
    useRequest(request, { isBlocking: true }),
  )
  await act(() => getResult()[0]('first'))
  await unmount()
  expect(store.getState()).toMatchObject({ loading: { loading: 1 } })
  await act(async () => resolve({ response: createResponse('done') }))
  expect(store.getState()).toMatchObject({ loading: { loading: 0 } })
})
