import { addDays } from '../Scheduler/Day.ts'
import { calculateStreak } from './calculateStreak.ts'

const START = '2026-02-20'
/** One letter a day from the start: "x" studied, "-" not. The last letter is today. */
const replay = (days: string) => {
  const studied = [...days].flatMap((letter, index) => (letter === 'x' ? addDays(START, index) : []))
  const streak = calculateStreak(studied, addDays(START, days.length - 1))
  return {
    ...streak,
    freezeDays: streak.freezeDays.map(day => (Date.parse(day) - Date.parse(START)) / 86400000),
  }
}

test.each<[string, string, Partial<ReturnType<typeof replay>>]>([
  [
    'no day yet',
    '-',
    { currentDuration: 0, longestDuration: 0, totalActiveDays: 0, nextFreezeMinimumStreak: 7 },
  ],
  ['today', 'x', { currentDuration: 1, todayCompleted: true }],
  ['today is not over', 'xx-', { currentDuration: 2, todayCompleted: false }],
  ['a missed day ends the streak', 'xxx-x', { currentDuration: 1, longestDuration: 3, totalActiveDays: 4 }],
  ['yesterday missed, today not studied yet', 'xxx--', { currentDuration: 0, longestDuration: 3 }],
  ['seven days charge a freeze', 'xxxxxxx', { availableFreezeCount: 1, nextFreezeMinimumStreak: 14 }],
  ['two freezes at most', 'x'.repeat(30), { availableFreezeCount: 2, nextFreezeMinimumStreak: 35 }],
  [
    'a freeze covers one missed day',
    'xxxxxxx-x',
    { currentDuration: 9, totalActiveDays: 8, availableFreezeCount: 0, freezeDays: [7] },
  ],
  ['one freeze, two missed days', 'xxxxxxx--x', { currentDuration: 1, longestDuration: 8, freezeDays: [7] }],
  [
    'more than a year without study',
    `xxxxxxx${'-'.repeat(400)}`,
    { currentDuration: 0, freezeDays: [7], nextFreezeMinimumStreak: 7 },
  ],
])('%s', (_name, days, expected) => {
  expect(replay(days)).toMatchObject(expected)
})
