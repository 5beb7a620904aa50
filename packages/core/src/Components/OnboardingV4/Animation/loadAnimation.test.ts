import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { strToU8, zipSync } from 'fflate'
import { loadAnimation } from './loadAnimation'

const ANIMATION = { v: '5.7.0', fr: 60, ip: 0, op: 60, w: 10, h: 10, layers: [], assets: [] }

async function serve(body: string | Uint8Array, status = 200) {
  const server = createServer((_, response) => response.writeHead(status).end(body))
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve))
  const { port } = server.address() as AddressInfo
  try {
    return await loadAnimation(`http://127.0.0.1:${port}/animation`)
  } finally {
    server.closeAllConnections()
    server.close()
  }
}
const zip = (files: Record<string, string>) =>
  zipSync(Object.fromEntries(Object.entries(files).map(([name, text]) => [name, strToU8(text)])))

test.each([
  ['plain', JSON.stringify(ANIMATION)],
  ['compressed', zip({ 'manifest.json': '{}', 'animations/bell.json': JSON.stringify(ANIMATION) })],
  ['newer compressed', zip({ 'manifest.json': '{}', 'a/bell.json': JSON.stringify(ANIMATION) })],
])('reads a %s animation', async (_, body) => {
  expect(await serve(body)).toEqual(ANIMATION)
})

test.each([
  ['a page', '<html></html>', 200],
  ['something else', '{"layers":"none"}', 200],
  ['an archive without animation', zip({ 'manifest.json': '{}' }), 200],
  ['an error', JSON.stringify(ANIMATION), 404],
])('refuses %s', async (_, body, status) => {
  await expect(serve(body, status)).rejects.toThrow()
})
