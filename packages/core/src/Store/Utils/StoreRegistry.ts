import type { AppStore } from '../STORE'

let registeredStore: AppStore | undefined

/** The way to the store for code outside screens and coroutines, which must not import it. */
export const StoreRegistry = {
  setStore(store: AppStore) {
    registeredStore = store
  },
  getStore(): AppStore {
    if (!registeredStore) throw new Error('StoreRegistry.store is undefined')
    return registeredStore
  },
}
