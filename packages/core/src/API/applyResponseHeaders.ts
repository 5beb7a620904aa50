import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'
import { saveExperimentsSucceededAction, saveTokenSucceededAction } from '@core/Store/Auth/AuthActions'
import { decodeTokenSafely } from '@core/Store/Auth/decodeTokenSafely'
import { loadDecksAction } from '@core/Store/Decks/DecksActions'
import { StoreRegistry } from '@core/Store/Utils/StoreRegistry'
import isEqual from 'fast-deep-equal'
import { APIHeader } from './getHTTPHeaders'
import { type Session, SessionIdentity } from './SessionIdentity'
import { TokenStorage } from './TokenStorage'
import type { APIResponse } from './types'
import { parseUserExperimentsJSON } from './userExperiments'

function reloadDecks(ids: string) {
  StoreRegistry.getStore().dispatch(loadDecksAction({ ids: ids.split(',').map(Number) }))
}

async function replaceToken(token: string, { method, logPath }: APIResponse, session: Session) {
  const store = StoreRegistry.getStore()
  const source = { method, logPath }
  if (token === store.getState().auth.token || !decodeTokenSafely(token, 'saveToken', source)) return
  await TokenStorage.save(token)
  if (SessionIdentity.isCurrent(session)) store.dispatch(saveTokenSucceededAction({ token, source }))
}

function replaceExperiments(text: string) {
  const store = StoreRegistry.getStore()
  const experiments = parseUserExperimentsJSON(text, 'callAPI')
  if (!experiments || isEqual(experiments, store.getState().auth.experiments)) return
  store.dispatch(saveExperimentsSucceededAction({ experiments }))
  SyncStorage.set(SyncStorageKey.UserExperiments, text)
}

/** What the service may add to any successful answer: decks to load again, a new token, experiment groups. */
export async function applyResponseHeaders(response: APIResponse, session: Session) {
  const {
    [APIHeader.refetchDeckIds]: deckIds,
    [APIHeader.xUserToken]: token,
    [APIHeader.xUserExperiments]: experiments,
  } = response.headers

  if (deckIds) reloadDecks(deckIds)
  if (token) await replaceToken(token, response, session)
  if (experiments && SessionIdentity.isCurrent(session)) replaceExperiments(experiments)
}
