import { getLocalAddress } from './getLocalAddress.ts'
import type { ServiceContext } from './ServiceContext.ts'

/**
 * Where users reach the service, for links that open something. The request's own idea of it could send the secret
 * to a stranger's server.
 */
export const getSafeAddress = (c: ServiceContext) =>
  c.var.settings.address ?? getLocalAddress(c.var.settings.host, c.env.incoming.socket.localPort)
