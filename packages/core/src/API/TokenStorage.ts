import { createTurns } from '@core/Platform/createTurns'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { SessionIdentity } from './SessionIdentity'

const KEY = SyncStorageKey.NativeAccessToken

/** The secure store may finish a quick deletion before a slow write, and so keep a signed-out user's token. */
const inTurn = createTurns()

/** The access token, kept in the secure store from the sign-in to the sign-out. */
export const TokenStorage = {
  async save(token: string | null | undefined) {
    if (!token) throw new Error('Token is empty')
    const isSameUser = SessionIdentity.checkIsSameUser(token)
    SessionIdentity.noteToken(token)
    SyncStorage.setBool(SyncStorageKey.IsAccessTokenDropped, false)
    await inTurn(async () => {
      // A full store would keep the token of the user before, who would be back at the next start.
      if (!isSameUser) await SInfoStorage.deleteItem(KEY)
      await SInfoStorage.setItem(KEY, token)
    })
  },

  async get(): Promise<string | undefined> {
    const session = SessionIdentity.getCurrent()
    // The token as the changes before this call leave it.
    await inTurn(() => undefined)
    const token = (await SInfoStorage.getItem(KEY)) || SyncStorage.get(KEY) || undefined
    // A sign-out or another sign-in came meanwhile.
    if (!SessionIdentity.isCurrent(session)) return TokenStorage.get()
    SessionIdentity.noteToken(token)
    return token
  },

  /** True when nobody took the token away: only then may a lost session be restored. */
  checkIsLost: () => !SyncStorage.getBool(SyncStorageKey.IsAccessTokenDropped),

  /** A damaged token is lost, not taken away: its user may come back. */
  async delete({ isLost = false } = {}) {
    SessionIdentity.end()
    SyncStorage.setBool(SyncStorageKey.IsAccessTokenDropped, !isLost)
    await inTurn(async () => {
      await Promise.all([SInfoStorage.deleteItem(KEY), SyncStorage.remove(KEY)])
    })
  },
}
