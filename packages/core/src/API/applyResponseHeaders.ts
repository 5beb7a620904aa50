import { getAPIHost } from './APIHost'
import { APIHeader } from './getHTTPHeaders'
import { type Session, SessionIdentity } from './SessionIdentity'
import { TokenStorage } from './TokenStorage'
import type { APIResponse } from './types'

async function replaceToken(token: string, { method, logPath }: APIResponse, session: Session) {
  const host = getAPIHost()
  const source = { method, logPath }
  if (token === host.getToken() || !host.checkIsToken(token, source)) return
  await TokenStorage.save(token)
  if (SessionIdentity.isCurrent(session)) host.replaceToken(token, source)
}

/** What the service may add to any successful answer: decks to load again, a new token, experiment groups. */
export async function applyResponseHeaders(response: APIResponse, session: Session) {
  const {
    [APIHeader.refetchDeckIds]: deckIds,
    [APIHeader.xUserToken]: token,
    [APIHeader.xUserExperiments]: experiments,
  } = response.headers

  if (deckIds) getAPIHost().reloadDecks(deckIds.split(',').map(Number))
  if (token) await replaceToken(token, response, session)
  if (experiments && SessionIdentity.isCurrent(session)) getAPIHost().replaceExperiments(experiments)
}
