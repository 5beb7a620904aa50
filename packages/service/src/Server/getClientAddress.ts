import type { ServiceContext } from './ServiceContext.ts'

/** Behind another server everybody comes from there, and its last note tells from where it was asked. */
export function getClientAddress(c: ServiceContext): string {
  const forwarded = c.var.settings.address && c.req.header('X-Forwarded-For')?.split(',').at(-1)?.trim()
  return forwarded || (c.env.incoming.socket.remoteAddress ?? '')
}
