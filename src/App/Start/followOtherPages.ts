import { watchOtherPages } from '@core/Platform/KeyValueStore'
import { restartApp } from '@core/Services/Restart/restartApp'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { decodeTokenSafely } from '@core/Store/Auth/decodeTokenSafely'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'

/** After a sign-out or another sign-in in a second tab, this one would show and change what is somebody else's. */
export function followOtherPages() {
  watchOtherPages((key, token) => {
    if (key !== SyncStorageKey.NativeAccessToken) return
    // Compared with the user in the store, because a running request may already have read the new token from the storage.
    const { isFetchingSession, user } = StoreRegistry.getStore().getState().auth
    const newUser = token ? decodeTokenSafely(token, 'fetchSession') : undefined
    if (!isFetchingSession && newUser?.id !== user?.id) restartApp()
  })
}
