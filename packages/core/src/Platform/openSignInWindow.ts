import { webRedirectURI } from '@core/Config/Config'
import { jwtDecode } from 'jwt-decode'
import { generateUUID } from './UUID'

/** What Apple and Google send back. Apple tells the `user`'s name the first time only. */
type ProviderAnswer = { id_token?: string; code?: string; user?: string; error?: string }

/** The window's last words arrive about when it closes. */
const ANSWER_WAIT_MS = 1000

/**
 * Opens a provider's sign-in in a window of its own, from which the service's page at `webRedirectURI` hands over the
 * answer; undefined when the user comes back without one. The providers' own kits need a window that knows which page
 * opened it, and the app's page is kept apart from others for the offline cards.
 */
export function openSignInWindow(
  address: string,
  parameters: Record<string, string>,
): Promise<(ProviderAnswer & { id_token: string }) | undefined> {
  const secret = generateUUID()
  const query = new URLSearchParams({
    ...parameters,
    redirect_uri: webRedirectURI,
    response_mode: 'form_post',
    state: secret,
    nonce: secret,
  })
  return new Promise(resolve => {
    const channel = new BroadcastChannel(`signed-in ${secret}`)
    const finish = (answer?: ProviderAnswer) => {
      channel.close()
      window.removeEventListener('focus', waitForAnswer)
      const { id_token } = answer ?? {}
      const isOurs = id_token !== undefined && jwtDecode<{ nonce?: string }>(id_token).nonce === secret
      resolve(isOurs ? { ...answer, id_token } : undefined)
    }
    const waitForAnswer = () => setTimeout(finish, ANSWER_WAIT_MS)
    channel.onmessage = ({ data }: MessageEvent<ProviderAnswer>) => finish(data)
    window.addEventListener('focus', waitForAnswer)
    window.open(`${address}?${query}`, '_blank', 'popup,width=500,height=650')
  })
}
