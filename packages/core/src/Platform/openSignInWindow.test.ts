import { startTestService, type TestService } from '../../../service/src/Testing/startTestService'
import { openSignInWindow } from './openSignInWindow'

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url')
const createToken = (nonce: string | null) => `${encode({ alg: 'none' })}.${encode({ sub: 'ada', nonce })}.`

let service: TestService
beforeAll(async () => {
  service = await startTestService()
})
afterAll(() => service.close())

/** A browser in which the provider answers at once, with these fields, to the service's redirect page. */
function openBrowser(answer: (asked: URLSearchParams) => Record<string, string>) {
  const close = jest.fn()
  const listeners = new Set<() => void>()
  const open = async (address: string) => {
    const asked = new URL(address).searchParams
    const body = new URLSearchParams({ state: asked.get('state') ?? '', ...answer(asked) })
    const page = await fetch(service.address.replace('/api', '/signed-in'), { method: 'POST', body })
    const [, script = ''] = /<script>(.*?)<\/script>/s.exec(await page.text()) ?? []
    new Function('close', script)(close)
    for (const listener of listeners) listener()
  }
  Object.assign(window, {
    open,
    addEventListener: (_name: string, listener: () => void) => listeners.add(listener),
    removeEventListener: (_name: string, listener: () => void) => listeners.delete(listener),
  })
  return { close }
}

test("a provider's answer reaches the app as it was sent, and its window closes", async () => {
  const user = '{"name":{"firstName":"</script>"}}'
  const { close } = openBrowser(asked => ({ id_token: createToken(asked.get('nonce')), code: '7', user }))
  expect(await openSignInWindow('https://provider.example/', { client_id: 'tavo' })).toEqual({
    id_token: expect.any(String),
    code: '7',
    user,
  })
  expect(close).toHaveBeenCalled()
})

test.each<[string, Parameters<typeof openBrowser>[0]]>([
  ['the user refuses', () => ({ error: 'access_denied' })],
  ['the token was made for another sign-in', () => ({ id_token: createToken('another') })],
  [
    'the window speaks of another sign-in',
    asked => ({ state: 'x', id_token: createToken(asked.get('nonce')) }),
  ],
])('no user is signed in when %s', async (_, answer) => {
  openBrowser(answer)
  expect(await openSignInWindow('https://provider.example/', {})).toBeUndefined()
})
