import { Config } from '@core/Config/Config'

/**
 * Asks the service itself. It can be there without the internet, and the app's own page proves nothing: it may lie on
 * the device.
 */
export const checkIsAnswered = () =>
  fetch(`${Config.api.production}/status_test/204`, { method: 'HEAD', cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  )
