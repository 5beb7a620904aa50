import { AttemptLimit } from './AttemptLimit.ts'

const MINUTE = 60_000

test('slips make others wait when they come in a row, not when they add up over the years', () => {
  const limit = new AttemptLimit(3)
  let now = 0
  for (let day = 0; day < 1000; day++) {
    now += 24 * 60 * MINUTE
    expect([limit.take('school', now), limit.take('school', now)]).toEqual([true, true])
  }
  let count = 0
  for (const end = now + 60 * MINUTE; now < end; now += 1000) if (limit.take('school', now)) count += 1
  expect(count).toBeLessThan(80)
})

test('two minutes after a script has used up all attempts, a class gets in, and then a steady stream of others', () => {
  const limit = new AttemptLimit(2000, 2000)
  while (limit.take('school', 0));
  let now = 2 * MINUTE
  for (let pupil = 0; pupil < 35; pupil++) expect(limit.take('school', now)).toBe(true)
  let count = 0
  for (const end = now + 60 * MINUTE; now < end; now += 1000) if (limit.take('school', now)) count += 1
  expect(count).toBeGreaterThan(1000)
})
