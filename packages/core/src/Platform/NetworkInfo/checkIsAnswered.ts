import { Config } from '@core/Config/Config'

const STATUS = 204

/**
 * Asks the service itself, which may be reachable without the internet. The app's own page proves nothing, since it may
 * be cached. Nor does another status: it comes from the sign-in page of a public network.
 */
export const checkIsAnswered = (signal?: AbortSignal) =>
  fetch(`${Config.api.production}/status_test/${STATUS}`, { method: 'HEAD', signal }).then(
    ({ status }) => status === STATUS,
    () => false,
  )
