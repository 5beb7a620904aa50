import { Config } from '@core/Config/Config'
import { openSignInWindow } from '../openSignInWindow'
import type { GoogleSignIn as Contract } from './types'

const { googleWebClientId, googleOneTapClientId } = Config.oauth

/** The used part of Google's script. */
type OneTap = {
  initialize: (options: { client_id: string; callback: (answer: { credential: string }) => void }) => void
  prompt: () => void
  cancel: () => void
}
declare const google: { accounts: { id: OneTap } }

let loading: Promise<void> | undefined

function loadOneTap() {
  loading ??= new Promise((resolve, reject) => {
    const script = document.createElement('script')
    script.src = 'https://accounts.google.com/gsi/client'
    script.onload = () => resolve()
    script.onerror = reject
    document.head.append(script)
  })
  return loading
}

export const GoogleSignIn: Contract = {
  isAvailable: Boolean(googleWebClientId),
  async signIn() {
    const answer = await openSignInWindow('https://accounts.google.com/o/oauth2/v2/auth', {
      client_id: googleWebClientId,
      response_type: 'id_token',
      scope: 'openid email profile',
      prompt: 'select_account',
    })
    return answer && { idToken: answer.id_token }
  },
  offerOneTap(onAccept) {
    let isWanted = Boolean(googleOneTapClientId)
    if (isWanted) {
      loadOneTap()
        .then(() => {
          if (!isWanted) return
          const callback = ({ credential }: { credential: string }) => onAccept(credential)
          google.accounts.id.initialize({ client_id: googleOneTapClientId, callback })
          google.accounts.id.prompt()
        })
        // Offline or with a content blocker, users sign in with the buttons.
        .catch(() => {})
    }
    return () => {
      isWanted = false
      if ('google' in window) google.accounts.id.cancel()
    }
  },
}
