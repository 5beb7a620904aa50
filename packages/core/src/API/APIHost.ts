import type { APIResponse } from './types'

/** The request whose answer contained a token: the check of the old token, or any other by its method and path. */
type TokenSource = 'validateToken' | Pick<APIResponse, 'method' | 'logPath'>

/** The app's side of the requests: what they need, and what happens after certain answers. */
export type APIHost = {
  getToken: () => string | undefined
  /** Returns false for an invalid token, and reports it. */
  checkIsToken: (text: string, source: TokenSource) => boolean
  replaceToken: (token: string, source: TokenSource) => void
  /** Stores the user's experiment groups from the service. */
  replaceExperiments: (text: string) => void
  reloadDecks: (ids: number[]) => void
  /** Called when the service no longer accepts the user's token. */
  logOut: (onComplete: () => void) => void
}

let registeredHost: APIHost | undefined

/** The store depends on the requests, so it registers itself here instead of being imported. */
export function registerAPIHost(host: APIHost) {
  registeredHost = host
}

export function getAPIHost(): APIHost {
  if (!registeredHost) throw new Error('Requests need registerAPIHost to be called first')
  return registeredHost
}
