import type { ServiceContext } from './ServiceContext.ts'

const THIS_MACHINE = ['127.0.0.1', '::1']

/** Services that listen for both kinds of addresses see the shorter ones in the longer form. */
const shorten = (address: string) => address.trim().replace(/^::ffff:/i, '')

/**
 * Whom a request comes from. Each proxy adds its own client to the header's end, so the last one who is no known proxy
 * counts: whatever stands before it may be made up, or limits on guessing would not hold.
 */
export function getClientAddress({ env, req, var: { settings } }: ServiceContext): string {
  const sender = env.incoming.socket.remoteAddress ?? ''
  const way = [...(req.header('X-Forwarded-For')?.split(',') ?? []), sender].map(shorten)
  const checkIsProxy = (address: string) => [...THIS_MACHINE, ...settings.proxies].includes(address)
  return way.findLast(address => !checkIsProxy(address)) ?? shorten(sender)
}
