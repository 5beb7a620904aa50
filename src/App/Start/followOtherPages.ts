import { SessionIdentity } from '@core/API/SessionIdentity'
import { watchOtherPages } from '@core/Platform/KeyValueStore'
import { restartApp } from '@core/Services/Restart/restartApp'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

/** After a sign-out or another sign-in in a second tab, this one would show and change what is somebody else's. */
export function followOtherPages() {
  watchOtherPages((key, token) => {
    const isToken = key === SyncStorageKey.NativeAccessToken
    if (isToken && !SessionIdentity.checkIsSameUser(token ?? undefined)) restartApp()
  })
}
