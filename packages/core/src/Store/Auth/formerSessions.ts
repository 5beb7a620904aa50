import { checkIsRefusal } from '@core/API/APIError'
import { createTurns } from '@core/Platform/createTurns'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { AuthAPI } from './AuthAPI'

const KEY = SyncStorageKey.FormerAccessTokens

const readTokens = async () => (await SInfoStorage.getItem(KEY))?.split(' ').filter(Boolean) ?? []

const writeTokens = (tokens: readonly string[]) =>
  tokens.length ? SInfoStorage.setItem(KEY, tokens.join(' ')) : SInfoStorage.deleteItem(KEY)

/** One after the other: two sign-outs must not write over each other's token. */
const inTurn = createTurns()

const keepFormerSession = (token: string) => inTurn(async () => writeTokens([...(await readTokens()), token]))

/** Also true when the service refuses the token: it no longer knows the session, so there is nothing left to end. */
async function checkIsEnded(token: string) {
  const { error } = await AuthAPI.endSession(token)
  return !error || (checkIsRefusal(error) && error.status !== 429)
}

/**
 * Tells the service that users have signed out here, so that neither their tokens nor this device open the accounts
 * any more. What it does not hear now, for want of a connection, it is told later.
 */
export const endFormerSessions = () =>
  inTurn(async () => {
    for (const token of await readTokens()) {
      if (!(await checkIsEnded(token))) return
      await writeTokens((await readTokens()).filter(other => other !== token))
    }
    // A store that can't be read must not keep anybody from signing in.
  }).catch(error => LogError(error, { prefix: 'FormerSessions' }))

export async function endSession(token: string) {
  await keepFormerSession(token)
  await endFormerSessions()
}
