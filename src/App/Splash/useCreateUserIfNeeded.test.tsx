import { APIStorage } from '@core/API/APIStorage'
import { TokenStorage } from '@core/API/TokenStorage'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { selectIsUserAuthorized } from '@core/Store/Auth/AuthSelectors'
import { loadDecksSucceededAction } from '@core/Store/Decks/DecksActions'
import { selectIsLoading } from '@core/Store/Loading/LoadingSelectors'
import { selectOnboardingCreateUserOnSplashScreenStatus } from '@core/Store/Onboarding/OnboardingSelectors'
import { buildDecksData } from '@core/Testing/Builders/buildDeck'
import { buildUser } from '@core/Testing/Builders/buildUser'
import { createTestStore } from '@core/Testing/createTestStore'
import { createTestToken } from '@core/Testing/createTestToken'
import { type StubReply, startStubService } from '@core/Testing/startStubService'
import { renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'
import { useCreateUserIfNeeded } from './useCreateUserIfNeeded'

test('a newcomer does not wait for a slow service, and has an account as soon as it answers', async () => {
  const { promise: slowAnswer, resolve: answer } = Promise.withResolvers<StubReply>()
  const stub = await startStubService(({ path }) =>
    path === 'authentication/register_without_email' ? slowAnswer : {},
  )
  const app = await createTestStore()
  APIStorage.setApiUrlOverride(stub.url)
  const wrapper = ({ children }: PropsWithChildren) => <Provider store={app.store}>{children}</Provider>
  const { result } = await renderHook(useCreateUserIfNeeded, { wrapper })

  await result.current()
  expect(selectOnboardingCreateUserOnSplashScreenStatus(app.getState())).not.toBe('pending')
  expect(selectIsLoading(app.getState())).toBe(false)

  answer({ body: { token: createTestToken(buildUser({ id: 7 })) } })
  await app.waitUntil(selectIsUserAuthorized)
  await app.stop()
  await stub.stop()
})

test.each([
  { state: 'lost', readToken: async () => undefined },
  { state: 'unreadable', readToken: () => Promise.reject(new Error('The key store does not answer')) },
])(
  'a user whose token is $state is signed in before the start goes on, however slowly the device stores the new one',
  async ({ readToken }) => {
    jest.spyOn(console, 'error').mockImplementation(() => undefined)
    const stub = await startStubService(({ path }) =>
      path === 'users/force_login_by_deck' ? { body: { token: createTestToken(buildUser({ id: 1 })) } } : {},
    )
    const app = await createTestStore()
    APIStorage.setApiUrlOverride(stub.url)
    await TokenStorage.delete({ isLost: true })
    app.dispatch(loadDecksSucceededAction({ decksData: buildDecksData() }))
    const { setItem } = SInfoStorage
    jest.spyOn(SInfoStorage, 'setItem').mockImplementationOnce(async (...item) => {
      await new Promise(resolve => setTimeout(resolve, 50))
      await setItem(...item)
    })
    const wrapper = ({ children }: PropsWithChildren) => <Provider store={app.store}>{children}</Provider>
    const { result } = await renderHook(useCreateUserIfNeeded, { wrapper })

    jest.spyOn(TokenStorage, 'get').mockImplementationOnce(readToken)
    await result.current()
    expect(selectIsUserAuthorized(app.getState())).toBe(true)
    await app.stop()
    await stub.stop()
    jest.restoreAllMocks()
  },
)
