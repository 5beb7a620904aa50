import { baseCallAPIWithQueue } from '@core/API/callAPI'
import { fetchInternal } from '@core/API/fetchInternal'
import { DismissKey } from '@core/Platform/DismissKey'
import { clearStorage } from '@core/Storage/clearStorage'
import { loadingStartedAction } from '@core/Store/Loading/LoadingSlice'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { createTurns } from '@core/Utils/createTurns'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { BulletinSpinner } from './BulletinSpinner'

afterEach(() => {
  jest.useRealTimers()
  jest.restoreAllMocks()
})

const pressCancel = () => fireEvent.press(screen.getByText('Cancel'))
const pressBack = () => act(async () => jest.mocked(DismissKey.listen).mock.calls.at(-1)?.[0]())

test.each([
  ['Cancel', pressCancel],
  ["Android's back button", pressBack],
])(
  'after ten seconds, users can stop waiting for a lost answer and for the requests behind it: by %s',
  async (_, stop) => {
    await clearStorage()
    jest.useFakeTimers()
    jest.spyOn(DismissKey, 'listen')
    const fetching = jest.spyOn(globalThis, 'fetch').mockImplementation(
      (_address, init) =>
        new Promise((_resolve, reject) => {
          init?.signal?.addEventListener('abort', () => reject(init.signal?.reason))
        }),
    )
    const queue = createTurns()
    const load = (path: string) => fetchInternal({ path, requestInit: { method: 'GET' } })
    const results = ['first', 'second'].map(path => baseCallAPIWithQueue(load, queue, path))
    const { store } = await renderWithStore(<BulletinSpinner />)
    await act(() => store.dispatch(loadingStartedAction()))
    await act(() => jest.advanceTimersByTimeAsync(9000))
    expect(screen.queryByText('Cancel')).toBeNull()
    await pressBack()
    await act(() => jest.advanceTimersByTimeAsync(1000))
    await stop()

    // Errors without a message show no alert.
    const silent = { error: expect.objectContaining({ message: '' }) }
    expect(await Promise.all(results)).toEqual([silent, silent])
    expect(fetching).toHaveBeenCalledTimes(1)
  },
)
