import { getLocalAddress } from './getLocalAddress.ts'
import type { ServiceContext } from './ServiceContext.ts'

/**
 * The service's address for secret links. A stranger could forge the address in a request, and the link would lead to
 * their server.
 */
export const getSafeAddress = (c: ServiceContext) =>
  c.var.settings.address ?? getLocalAddress(c.var.settings.host, c.env.incoming.socket.localPort)
