import { startTestService, type TestService } from '../Testing/startTestService.ts'

let service: TestService
beforeEach(async () => {
  service = await startTestService({ adminToken: 'open sesame' })
})
afterEach(() => service.close())

const report = async (message: string, version = '1.0.0') => {
  const body = { message, exception: { values: [{ type: 'Error', stack: 'at study' }] }, userId: 7 }
  const headers = { 'APP-PLATFORM': 'ios', 'APP-VERSION': version }
  return (await service.request('POST', 'crash_reports', { body, headers })).status
}
const read = async (token: string) =>
  (await service.request('GET', 'admin/crash_reports', { headers: { 'Admin-Authorization': token } })).data

test('only the owner reads what fails on devices, each fault once', async () => {
  for (const message of ['broken', 'other', 'broken']) expect(await report(message)).toBe(204)
  await report('broken', '1.0.1')
  const { crashReports } = await read('open sesame')
  expect(crashReports).toHaveLength(3)
  expect(crashReports).toContainEqual(
    expect.objectContaining({ message: 'broken', platform: 'ios', version: '1.0.0', count: 2 }),
  )
  expect(JSON.stringify(crashReports)).toContain('at study')
  expect(JSON.stringify(crashReports)).not.toContain('userId')
  expect(await read('guess')).not.toHaveProperty('crashReports')
})

test('a long report is refused, also from a user who is signed in', async () => {
  const token = await service.signUpGuest()
  const body = { message: 'broken', exception: { values: [] }, extra: 'x'.repeat(64 * 1024) }
  expect((await service.request('POST', 'crash_reports', { token, body })).status).toBe(413)
})

test('of any number of reports, the newest 500 are kept', async () => {
  service.db.exec(`
    INSERT INTO crash_reports (message, platform, version, first_at, last_at, report)
    WITH RECURSIVE n (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 510)
    SELECT 'old ' || i, 'web', '1', i, i, '{}' FROM n`)
  await report('new')
  const kept = service.db.prepare('SELECT message FROM crash_reports ORDER BY last_at').all()
  expect(kept).toHaveLength(500)
  expect([kept[0], kept.at(-1)]).toEqual([{ message: 'old 12' }, { message: 'new' }])
})

test('one user pushes out neither the reports of others nor what they write about the app', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now())
  const statuses = []
  for (let count = 0; count < 60; count++) statuses.push(await report(`made up ${count}`))
  clock.mockRestore()
  expect(statuses.indexOf(429)).toBe(51)

  for (const name of ['ada', 'eve']) {
    const token = await service.signUpGuest()
    const body = { feedback_type: 'a_lot', prefix: 'general', text: name }
    await service.request('POST', 'app_ratings.json', { token, body })
  }
  service.db.exec(`
    INSERT INTO app_ratings (user_id, feedback_type, prefix, text, created_at)
    WITH RECURSIVE n (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM n WHERE i < 520)
    SELECT (SELECT max(user_id) FROM app_ratings), 'a_lot', 'general', 'eve', 0 FROM n`)
  const headers = { 'Admin-Authorization': 'open sesame' }
  const { feedback } = (await service.request('GET', 'admin/feedback', { headers })).data
  expect(feedback.map(({ text }: { text: string }) => text)).toEqual([...Array(5).fill('eve'), 'ada'])
})
