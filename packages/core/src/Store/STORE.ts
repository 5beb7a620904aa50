import { createAppStore } from './createAppStore'

const { store, persistor } = createAppStore()

export type AppStore = ReturnType<typeof createAppStore>['store']

export const STORE = store
/** Its `purge` deletes what the store keeps on the device. */
export const PERSISTOR = persistor
