import { ModalPortalHost } from '@core/DesignSystem/Modal/ModalPortalHost'
import { PortalHost } from '@core/DesignSystem/Portal/PortalHost'
import type { AppState } from '@core/Store/AppState'
import { ALL_REDUCERS } from '@core/Store/reducers'
import { NavigationContainer } from '@react-navigation/native'
import { combineReducers, configureStore, type Middleware, type UnknownAction } from '@reduxjs/toolkit'
import { render } from '@testing-library/react-native'
import type { ComponentProps, ReactElement, ReactNode } from 'react'
import { Provider } from 'react-redux'
import './patience'

/** Fields that differ from the slices' initial states. */
type StateOverrides = { [Slice in keyof AppState]?: Partial<AppState[Slice]> }

const reducer = combineReducers(ALL_REDUCERS)

function createState(overrides: StateOverrides): AppState {
  const initial = reducer(undefined, { type: 'init' })
  const slices = Object.entries(initial).map(([name, slice]) => {
    const fields = Object.entries(overrides).find(([other]) => other === name)?.[1]
    return [name, { ...slice, ...fields }]
  })
  return Object.fromEntries(slices)
}

type ProviderStore = ComponentProps<typeof Provider>['store']

function Frame({ store, children }: { store: ProviderStore; children: ReactNode }) {
  return (
    <Provider store={store}>
      <NavigationContainer>
        {children}
        <ModalPortalHost />
        <PortalHost />
      </NavigationContainer>
    </Provider>
  )
}

type Options = {
  state?: StateOverrides
  /** The `store` of `createTestStore`, for tests that need the sagas and the service. */
  store?: ProviderStore
}

/** Renders an element inside the app's providers. `actions` are those that the components dispatched. */
export async function renderWithStore(element: ReactElement, { state = {}, store }: Options = {}) {
  const actions: UnknownAction[] = []
  const recordActions: Middleware = () => next => action => {
    actions.push(action as UnknownAction)
    return next(action)
  }
  const usedStore =
    store ??
    configureStore({
      reducer,
      preloadedState: createState(state),
      middleware: getDefaultMiddleware =>
        getDefaultMiddleware({ serializableCheck: false }).concat(recordActions),
    })
  const frame = (content: ReactElement) => <Frame store={usedStore}>{content}</Frame>
  const result = await render(frame(element))
  return {
    ...result,
    rerender: (next: ReactElement) => result.rerender(frame(next)),
    actions,
    store: usedStore,
  }
}
