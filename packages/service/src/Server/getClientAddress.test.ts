import { getClientAddress } from './getClientAddress.ts'
import type { ServiceContext } from './ServiceContext.ts'

test.each([
  ['a client writes the header by itself', '203.0.113.9', '198.51.100.1', '203.0.113.9'],
  ['a proxy on this machine adds its client', '127.0.0.1', '198.51.100.1, 203.0.113.9', '203.0.113.9'],
  ['addresses are written as IPv6', '::ffff:127.0.0.1', '198.51.100.1, ::ffff:203.0.113.9', '203.0.113.9'],
  ['a named proxy adds its client', '10.0.0.5', '198.51.100.1, 203.0.113.9', '203.0.113.9'],
  [
    'a named proxy stands before that of this machine',
    '::1',
    '1.2.3.4, 203.0.113.9, 10.0.0.5',
    '203.0.113.9',
  ],
  ['an unknown proxy stands before the known one', '::1', '203.0.113.9, 10.0.0.6', '10.0.0.6'],
  ['a home has many addresses', '2001:db8:0:a1f::1f', undefined, '2001:0db8:0000:0a00::/56'],
  ['the same home uses another address', '2001:0DB8::a01:1:2:3:4', undefined, '2001:0db8:0000:0a00::/56'],
  ['there is no proxy', '127.0.0.1', undefined, '127.0.0.1'],
])('when %s', (_name, remoteAddress, header, client) => {
  const context = {
    env: { incoming: { socket: { remoteAddress } } },
    req: { header: () => header },
    var: { settings: { proxies: ['10.0.0.5'] } },
  }
  expect(getClientAddress(context as unknown as ServiceContext)).toBe(client)
})
