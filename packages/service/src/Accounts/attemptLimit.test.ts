import { AttemptLimit } from './AttemptLimit.ts'

const MINUTE = 60_000

test('slips make others wait when they come in a row, not when they add up over the years', () => {
  const limit = new AttemptLimit()
  let now = 0
  for (let day = 0; day < 1000; day++) {
    now += 24 * 60 * MINUTE
    expect([limit.take('school', 3, now), limit.take('school', 3, now)]).toEqual([true, true])
  }
  let count = 0
  for (const end = now + 60 * MINUTE; now < end; now += 1000) if (limit.take('school', 3, now)) count += 1
  expect(count).toBeLessThan(80)
})
