import { checkIsLateToken } from '@core/API/checkIsLateToken'
import { watchOtherPages } from '@core/Platform/KeyValueStore'
import { restartApp } from '@core/Services/Restart/restartApp'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { fetchSessionSucceededAction } from '@core/Store/Auth/AuthActions'
import { decodeTokenSafely } from '@core/Store/Auth/decodeTokenSafely'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'

/**
 * After a sign-out or another sign-in in a second tab, this one would show and change what is somebody else's. A new
 * token of the same user brings the account that a guest has made there, or the day's streak.
 */
export function followOtherPages() {
  watchOtherPages((key, token) => {
    if (key !== SyncStorageKey.NativeAccessToken) return
    // Compared with the user in the store, because a running request may already have read the new token from the storage.
    const store = StoreRegistry.getStore()
    const { isFetchingSession, user, token: heldToken } = store.getState().auth
    if (isFetchingSession) return
    const newUser = token ? decodeTokenSafely(token, 'fetchSession') : undefined
    if (newUser?.id !== user?.id) restartApp()
    else if (token && !checkIsLateToken(token, heldToken))
      store.dispatch(fetchSessionSucceededAction({ token }))
  })
}
