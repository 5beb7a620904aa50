import { Config } from '@core/Config/Config'

/**
 * Asks the service itself, which may be reachable without the internet. The app's own page proves nothing, since it may
 * be cached.
 */
export const checkIsAnswered = (signal?: AbortSignal) =>
  fetch(`${Config.api.production}/status_test/204`, { method: 'HEAD', signal }).then(
    ({ ok }) => ok,
    () => false,
  )
