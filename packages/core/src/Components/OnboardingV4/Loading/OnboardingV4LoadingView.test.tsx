import { SyncStorage } from '@core/Storage/SyncStorage'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act, screen } from '@testing-library/react-native'

const onStart = jest.fn()
const onNavigateNext = jest.fn()
const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

beforeEach(() => SyncStorage.init())
afterEach(() => jest.useRealTimers())

test('goes on once, when all answers could be read', async () => {
  // Like the whole flow, they load when the storage has been read.
  const { OnboardingV4LoadingView } = await import('./OnboardingV4LoadingView')
  const { useOnboardingV4Store } = await import('../Answers/useOnboardingV4Store')
  const view = (isFocused: boolean) => (
    <OnboardingV4LoadingView isFocused={isFocused} onStart={onStart} onNavigateNext={onNavigateNext} />
  )
  const { setPurpose, setSubject, setDetailTopic } = useOnboardingV4Store.getState()
  setPurpose('entrance_exam')
  setSubject('medical_sciences')
  setDetailTopic('anatomy')
  jest.useFakeTimers()

  const { rerender } = await renderWithStore(view(false))
  await wait(5000)
  expect(onStart).not.toHaveBeenCalled()

  await rerender(view(true))
  await wait(1100)
  expect(screen.queryByText('Anatomy')).toBeNull()
  await wait(200)
  for (const tag of ['Entrance Exam', 'Medical Sciences', 'Anatomy']) screen.getByText(tag)

  // Left before its end, it starts from the beginning.
  await rerender(view(false))
  await wait(5000)
  await rerender(view(true))
  await wait(2440)
  expect(onNavigateNext).not.toHaveBeenCalled()
  await wait(20)
  expect(onNavigateNext).toHaveBeenCalledTimes(1)

  await rerender(view(false))
  await rerender(view(true))
  await wait(5000)
  expect(onStart).toHaveBeenCalledTimes(2)
  expect(onNavigateNext).toHaveBeenCalledTimes(1)

  // Whoever went back and typed a subject of their own has no topic any more.
  await act(async () => setSubject('others'))
  expect(screen.queryByText('Anatomy')).toBeNull()
})
