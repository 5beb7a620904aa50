import { SyncStorage } from '@core/Storage/SyncStorage'
import { renderWithStore } from '@core/Testing/renderWithStore'
import { act, screen } from '@testing-library/react-native'

const onStart = jest.fn()
const onNavigateNext = jest.fn()
const wait = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds))

beforeEach(() => SyncStorage.init())
afterEach(() => jest.useRealTimers())

test('continues once, after the user has had time to read all answers', async () => {
  // Imported here, since they read the storage when they load, as in the app.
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

  // After the user left it early, the step starts again.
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

  // A user who goes back and types a subject has no topic any more.
  await act(async () => setSubject('others'))
  expect(screen.queryByText('Anatomy')).toBeNull()
})
