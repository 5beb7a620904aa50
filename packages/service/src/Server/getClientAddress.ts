import type { ServiceContext } from './ServiceContext.ts'

/** Behind a proxy all requests come from its address, and the last entry of its header names the client's. */
export function getClientAddress(c: ServiceContext): string {
  const forwarded = c.var.settings.address && c.req.header('X-Forwarded-For')?.split(',').at(-1)?.trim()
  return forwarded || (c.env.incoming.socket.remoteAddress ?? '')
}
