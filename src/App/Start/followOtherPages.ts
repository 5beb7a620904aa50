import { watchOtherPages } from '@core/Platform/KeyValueStore'
import { restartApp } from '@core/Services/Restart/restartApp'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { decodeTokenSafely } from '@core/Store/Auth/decodeTokenSafely'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'

/** After a sign-out or another sign-in in a second tab, this one would show and change what is somebody else's. */
export function followOtherPages() {
  watchOtherPages((key, token) => {
    if (key !== SyncStorageKey.NativeAccessToken) return
    // What is shown here decides: a request under way may have taken up the new token before anybody is told.
    const { isFetchingSession, user } = StoreRegistry.getStore().getState().auth
    const newUser = token ? decodeTokenSafely(token, 'fetchSession') : undefined
    if (!isFetchingSession && newUser?.id !== user?.id) restartApp()
  })
}
