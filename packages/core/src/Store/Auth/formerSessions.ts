import { checkIsRefusal } from '@core/API/APIError'
import { LogError } from '@core/Services/CrashReporting/Log'
import { SInfoStorage } from '@core/Storage/SInfoStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { createTurns } from '@core/Utils/createTurns'
import { AuthAPI } from './AuthAPI'

const KEY = SyncStorageKey.FormerAccessTokens

const readTokens = async () => (await SInfoStorage.getItem(KEY))?.split(' ').filter(Boolean) ?? []

const writeTokens = (tokens: readonly string[]) =>
  tokens.length ? SInfoStorage.setItem(KEY, tokens.join(' ')) : SInfoStorage.deleteItem(KEY)

/** Runs one task at a time, since two sign-outs must not overwrite each other's token. */
const inTurn = createTurns()

const keepFormerSession = (token: string) => inTurn(async () => writeTokens([...(await readTokens()), token]))

/** Also true if the service refuses the token: then the session has already ended. */
async function checkIsEnded(token: string) {
  const { error } = await AuthAPI.endSession(token)
  return !error || (checkIsRefusal(error) && error.status !== 429)
}

/**
 * Ends former sessions at the service, so that neither their tokens nor this device can open the accounts any more.
 * Retried later if there is no connection.
 */
export const endFormerSessions = () =>
  inTurn(async () => {
    for (const token of await readTokens()) {
      if (!(await checkIsEnded(token))) return
      await writeTokens((await readTokens()).filter(other => other !== token))
    }
    // An unreadable storage must not stop the sign-in.
  }).catch(error => LogError(error, { prefix: 'FormerSessions' }))

export async function endSession(token: string) {
  await keepFormerSession(token)
  await endFormerSessions()
}
