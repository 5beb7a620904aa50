import { createRequire } from 'node:module'
import { clearStorage } from '@core/Storage/clearStorage'
import { type } from 'superstruct'
import { ConnectionError } from './ConnectionError'
import { sendForm } from './sendForm'

/** React Native's version, which supports less than that of Node and browsers. */
const { AbortController: PhoneAbortController } = createRequire(require.resolve('react-native'))(
  'abort-controller/dist/abort-controller',
)

class StubRequest {
  static sent = 0
  static isStalled = false
  upload = {}
  status = 200
  responseText = '{}'
  onload = () => undefined
  ontimeout = () => undefined
  onabort = () => undefined
  open() {}
  setRequestHeader() {}
  abort() {
    this.onabort()
  }
  send() {
    StubRequest.sent += 1
    setTimeout(StubRequest.isStalled ? this.ontimeout : this.onload)
  }
}

const send = (signal: AbortSignal) =>
  sendForm({
    path: 'card_attachments',
    fields: { deck_id: '3' },
    file: { uri: 'file:///picture.jpg', name: 'picture.jpg', type: 'image/jpeg' },
    schema: type({}),
    signal,
    onProgress: () => undefined,
  })

beforeAll(async () => {
  await clearStorage()
  Object.defineProperty(globalThis, 'XMLHttpRequest', { value: StubRequest, configurable: true })
})

test('phones send files, and stop when they are told to', async () => {
  expect(await send(new PhoneAbortController().signal)).toMatchObject({ response: { data: {} } })

  const onItsWay = new PhoneAbortController()
  const result = send(onItsWay.signal)
  while (StubRequest.sent < 2) await Promise.resolve()
  onItsWay.abort()
  expect((await result).error).toBeInstanceOf(Error)

  expect((await send(onItsWay.signal)).error).toBeInstanceOf(Error)
  expect(StubRequest.sent).toBe(2)
})

test('an upload that comes to a standstill fails, so that the user can repeat it', async () => {
  StubRequest.isStalled = true
  expect((await send(new PhoneAbortController().signal)).error).toBe(ConnectionError)
})
