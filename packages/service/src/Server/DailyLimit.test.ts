import { DailyLimit } from './DailyLimit.ts'

test('new users begin anew, but all together stop at their common limit until the day is over', () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0)
  const limit = new DailyLimit('Enough', { forEach: 10, forAll: 25 })
  const spend = (userId: number, amount: number) => {
    limit.check(userId, amount)
    limit.add(userId, amount)
  }
  spend(1, 10)
  clock.mockReturnValue(3 * 60 * 60_000)
  expect(() => spend(1, 1)).toThrow(expect.objectContaining({ body: 'You can go on in 21 h.' }))
  spend(2, 10)
  expect(() => spend(3, 10)).toThrow('Enough')
  spend(3, 5)
  clock.mockReturnValue(24 * 60 * 60_000)
  spend(1, 10)
  expect(() => spend(2, 1)).toThrow('Enough')
  clock.mockRestore()
})
