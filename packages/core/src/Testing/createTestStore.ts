import { APIStorage } from '@core/API/APIStorage'
import { TokenStorage } from '@core/API/TokenStorage'
import { clearStorage } from '@core/Storage/clearStorage'
import type { AppState } from '@core/Store/AppState'
import { logInGuestAction } from '@core/Store/Auth/AuthActions'
import { createAppStore } from '@core/Store/createAppStore'
import { runHomeSagas } from '@core/Store/homeSagas'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'
import type { UnknownAction } from '@reduxjs/toolkit'
import { waitForState } from './waitForState'

type Options = {
  /** From `startTestService`. */
  service?: { address: string }
  /** Keeps the device's data from an earlier run, as after a restart. */
  isDeviceKept?: boolean
}

type WithOnComplete<Payload, Results extends unknown[]> = Payload & {
  onComplete: (...results: Results) => void
}

/** The store limits the reading of its entries by a timer, which must not delay the end of the tests. */
function startStore() {
  const timers = jest.spyOn(globalThis, 'setTimeout')
  const started = createAppStore()
  for (const { value } of timers.mock.results) value.unref()
  timers.mockRestore()
  return started
}

/** The app's store, with all sagas running and the persisted data restored. */
export async function createTestStore({ service, isDeviceKept = false }: Options = {}) {
  if (!isDeviceKept) {
    await clearStorage()
    await TokenStorage.delete()
  }
  if (service) APIStorage.setApiUrlOverride(service.address)

  const { store, persistor, rootTask } = startStore()
  StoreRegistry.setStore(store)
  runHomeSagas()

  /** Dispatches a request action. Resolves with the arguments of its `onComplete`. */
  const perform = <Payload, Results extends unknown[]>(
    createAction: (payload: WithOnComplete<Payload, Results>) => UnknownAction,
    payload: Payload,
  ) =>
    new Promise<Results[0]>(resolve => {
      const onComplete = (...results: Results) => resolve(results[0])
      store.dispatch(createAction({ ...payload, onComplete }))
    })

  await waitForState(persistor, ({ bootstrapped }) => bootstrapped)

  return {
    store,
    dispatch: store.dispatch,
    getState: store.getState,
    persistor,
    waitUntil: (check: (state: AppState) => boolean) => waitForState(store, check),
    perform,
    /** Creates an account and signs in. */
    async signInGuest() {
      const error = await perform(logInGuestAction, {})
      if (error) throw error
    },
    /** Stops the sagas, like closing the app. Persisted data stays. */
    async stop() {
      rootTask.cancel()
      await persistor.flush()
    },
  }
}

export type TestStore = Awaited<ReturnType<typeof createTestStore>>
