import type { APIResponse } from './types'

/** The request whose answer carried a token; the check of a token has no other name. */
type TokenSource = 'validateToken' | Pick<APIResponse, 'method' | 'logPath'>

/** What requests ask of the app, and what their answers mean for it. */
export type APIHost = {
  getToken: () => string | undefined
  /** False for a text that is no token: it is reported, and signs nobody in. */
  checkIsToken: (text: string, source: TokenSource) => boolean
  replaceToken: (token: string, source: TokenSource) => void
  /** Takes the groups of the user's experiments as the service sends them. */
  replaceExperiments: (text: string) => void
  reloadDecks: (ids: number[]) => void
  /** The service no longer accepts the user's token. */
  logOut: (onComplete: () => void) => void
}

let registeredHost: APIHost | undefined

/** The store stands above the requests and uses them, so it registers itself when it is made. */
export function registerAPIHost(host: APIHost) {
  registeredHost = host
}

export function getAPIHost(): APIHost {
  if (!registeredHost) throw new Error('Requests need registerAPIHost to be called first')
  return registeredHost
}
