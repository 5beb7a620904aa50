import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { SYNC_STORAGE_KEY_SCOPE_TYPE_MAP } from '@core/Storage/syncStorageKeyScopes'

/** A key of its own, so that a sign-out deletes it: after one, nothing is left to forget. */
const LAST_USER_KEY = 'lastUserId'

/** These belong to the one who is just signing in: their answer brought them. */
const NEW_USERS_KEYS: string[] = [
  SyncStorageKey.NativeAccessToken,
  SyncStorageKey.WebAccessToken,
  SyncStorageKey.UserExperiments,
]

const FORGOTTEN_KEYS = Object.values(SyncStorageKey).filter(
  key => SYNC_STORAGE_KEY_SCOPE_TYPE_MAP[key] === 'user' && !NEW_USERS_KEYS.includes(key),
)

/**
 * A guest who signs in to another account, or whoever comes after a refused token, takes over the device
 * without a sign-out. Gives true when the settings of someone else had to go. A guest's cards have moved into the
 * account, so the grades for them that are still on the device stay.
 */
export async function forgetPreviousUser(userId: number, wasGuest: boolean): Promise<boolean> {
  const lastUserId = SyncStorage.getDeprecated(LAST_USER_KEY)
  const isSomeoneElse = lastUserId !== undefined && lastUserId !== String(userId)
  // The memory changes at once. A full disk is reported by the storage and stops no sign-in.
  const keys = FORGOTTEN_KEYS.filter(key => !(wasGuest && key === SyncStorageKey.UnsentAnswers))
  const changes = isSomeoneElse ? keys.map(key => SyncStorage.remove(key)) : []
  await Promise.allSettled([...changes, SyncStorage.setDeprecated(LAST_USER_KEY, String(userId))])
  return isSomeoneElse
}
