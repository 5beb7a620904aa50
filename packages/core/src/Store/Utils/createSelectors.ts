import type { StoreApi, UseBoundStore } from 'zustand'

type Selectors<State> = { [Field in keyof State]-?: () => State[Field] }

/** Adds a hook for each field and method of a small store: `useThingStore.use.isLoading()`. */
export function createSelectors<State extends object>(store: UseBoundStore<StoreApi<State>>) {
  const use = new Proxy<Selectors<State>>(Object.create(null), {
    get: (_, field) => () => store(state => Reflect.get(state, field)),
  })
  return Object.assign(store, { use })
}
