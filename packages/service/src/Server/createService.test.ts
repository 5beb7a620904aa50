import { startTestService, type TestService } from '../Testing/startTestService.ts'

let service: TestService

beforeEach(async () => {
  service = await startTestService()
})
afterEach(() => service.close())

const register = 'authentication/register_with_email_and_pass'

test('a guest becomes an account, which signs in again and renews its token', async () => {
  const guest = await service.signUpGuest()
  const user = { email: 'ada@example.com', password: 'lovelace' }
  const signedUp = await service.request('POST', register, { token: guest, body: { user } })
  const signedIn = await service.request('POST', 'authentication/login_with_provider', {
    body: { provider: 'email', ...user },
  })
  const renewed = await service.request('POST', 'tokens/validate', { token: signedIn.data.token })

  const readClaims = (token: string) =>
    JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString())
  const guestId = readClaims(guest).id
  for (const { data } of [signedUp, signedIn, renewed]) {
    expect(readClaims(data.token)).toMatchObject({ id: guestId, email: user.email, provider: 'email' })
  }
  expect(renewed.data.token).not.toBe(signedIn.data.token)
})

test.each([
  ['text that is no JSON', 'POST', register, '{', 400],
  ['missing fields', 'POST', register, { user: {} }, 422],
  ['a short password', 'POST', register, { user: { email: 'a@b.example', password: 'short' } }, 422],
  [
    'a wrong password',
    'POST',
    'authentication/login_with_provider',
    { provider: 'email', email: 'x', password: 'y' },
    422,
  ],
  [
    'an address without proof',
    'POST',
    'authentication/login_with_provider',
    { provider: 'web_to_app', email: 'x' },
    403,
  ],
  [
    'a sign-in without its token',
    'POST',
    'authentication/login_with_provider',
    { provider: 'google', auth_data: null },
    422,
  ],
  ['two numbers without proof', 'POST', 'users/force_login_by_deck', { user_id: 1, deck_id: 1 }, 403],
  ['an unknown request', 'GET', 'nothing', undefined, 404],
])('%s is refused with a title and changes nothing', async (_name, method, path, body, status) => {
  const answer = await service.request(method, path, { body })
  expect(answer.status).toBe(status)
  expect(answer.data.error.title).toEqual(expect.any(String))
  expect(service.db.prepare('SELECT count(*) AS count FROM users').get()).toEqual({ count: 0 })
})

test('nobody changes or deletes another account', async () => {
  const [first, second] = [await service.signUpGuest(), await service.signUpGuest()]
  const own = JSON.parse(Buffer.from(first.split('.')[1] ?? '', 'base64url').toString()).id
  const change = await service.request('PUT', `users/${own}`, {
    token: second,
    body: { user: { name: 'Eve' } },
  })
  const removal = await service.request('DELETE', `users/${own}`, { token: second })
  expect([change.status, removal.status]).toEqual([403, 403])

  expect((await service.request('DELETE', `users/${own}`, { token: first })).status).toBe(204)
  expect((await service.request('POST', 'tokens/validate', { token: first })).status).toBe(401)
})

test("errors speak the user's language", async () => {
  const headers = { 'APP-LANGUAGE': 'de' }
  const { data } = await service.request('GET', 'decks', { headers })
  expect(data.error.title).toBe('Bitte melde dich noch einmal an')
})

test('a body that is too large is refused, whether or not its length was told', async () => {
  const megabyte = 'x'.repeat(1024 * 1024)
  const stream = new ReadableStream({
    start(controller) {
      for (let count = 0; count < 33; count++) controller.enqueue(new TextEncoder().encode(megabyte))
      controller.close()
    },
  })
  const told = await service.request('POST', register, { body: megabyte.repeat(33) })
  expect([told.status, told.data.error.title]).toEqual([413, 'This is too large'])
  const untold = await fetch(`${service.address}/${register}`, {
    method: 'POST',
    body: stream,
    duplex: 'half',
  })
  expect(untold.status).toBe(413)
})

test('tokens outlast a restart, also when the first change of all was taken back', async () => {
  service.db.exec('BEGIN')
  await service.request('GET', 'decks', { token: 'of.another.service' })
  service.db.exec('ROLLBACK')
  const token = await service.signUpGuest()
  await service.stop()
  service = await startTestService({ dataFolder: service.dataFolder })
  expect((await service.request('GET', 'decks', { token })).status).toBe(200)
})
