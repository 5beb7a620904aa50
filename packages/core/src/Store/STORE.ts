import { createAppStore } from './createAppStore'

const { store, persistor } = createAppStore()

export type AppStore = ReturnType<typeof createAppStore>['store']

export const STORE = store
/** `purge` deletes the persisted state. */
export const PERSISTOR = persistor
