import { limitToday } from './limitToday.ts'
import { applyAnswer, type Grade, getAnswerButtons, NEW_SCHEDULE, type Schedule } from './Scheduler.ts'

const SETTINGS = {
  steps: [1, 15],
  easyBonusPercent: 130,
  intervalModifierPercent: 100,
  maxIntervalMinutes: 1000 * 1440,
}
// 2026-03-10 20:00 in UTC+2
const NOW = 1773165600
const MOMENT = { now: NOW, timezoneOffset: -120, seed: 7 }

const answerAll = (grades: Grade[], settings = SETTINGS, moment = MOMENT) =>
  grades.reduce<Schedule>((schedule, grade) => applyAnswer(schedule, grade, settings, moment), NEW_SCHEDULE)

const graduated = (days: number, easePercent = 250): Schedule => ({
  ...NEW_SCHEDULE,
  state: 'graduated',
  intervalMinutes: days * 1440,
  easePercent,
  nextReviewAt: NOW,
  reviewCount: 4,
})

const getTexts = (schedule: Schedule, settings = SETTINGS) =>
  getAnswerButtons(schedule, settings, MOMENT.seed, false).map(button => button.repeat)

describe('learning phase', () => {
  test.each<[string, number[], Grade[], string[]]>([
    ['a new card', [1, 15], [], ['1 min', '8 min', '15 min', '4 d']],
    ['after the last step', [1, 15], ['good'], ['1 min', '15 min', '1 d', '4 d']],
    ['back to the first step', [1, 15], ['good', 'again'], ['1 min', '8 min', '15 min', '4 d']],
    ['hard keeps the step', [1, 15, 90], ['good', 'hard'], ['1 min', '15 min', '1.5 h', '4 d']],
    ['one step', [10], [], ['10 min', '15 min', '1 d', '4 d']],
    ['no steps', [], [], ['10 min', '15 min', '1 d', '4 d']],
    ['a single step of a day', [1440], [], ['1 d', '1.5 d', '2 d', '4 d']],
    ['steps of days are not shortened', [10, 7200], ['good'], ['10 min', '5 d', '5 d', '6 d']],
  ])('%s', (_name, steps, grades, texts) => {
    const settings = { ...SETTINGS, steps }
    expect(getTexts(answerAll(grades, settings), settings)).toEqual(texts)
  })
})

describe('mastered phase', () => {
  // Hard, good and easy in days, before the spread of at most 5 %.
  test.each<[string, Schedule, Partial<typeof SETTINGS>, number[]]>([
    ['ease, hard factor and easy bonus', graduated(100), {}, [120, 250, 325]],
    ['a card that was often forgotten', graduated(100, 130), {}, [120, 130, 169]],
    ['modifier', graduated(100), { intervalModifierPercent: 200 }, [240, 500, 650]],
    ['easy bonus', graduated(100), { easyBonusPercent: 200 }, [120, 250, 500]],
    ['largest interval', graduated(100), { maxIntervalMinutes: 30 * 1440 }, [30, 30, 30]],
  ])('%s', (_name, schedule, settings, nominalDays) => {
    const grades: Grade[] = ['hard', 'good', 'easy']
    grades.forEach((grade, index) => {
      const next = applyAnswer(schedule, grade, { ...SETTINGS, ...settings }, MOMENT)
      const ratio = (next.intervalMinutes ?? 0) / 1440 / (nominalDays[index] ?? 0)
      expect(Math.abs(ratio - 1)).toBeLessThanOrEqual(0.051)
    })
  })

  test('short intervals still differ between the grades', () => {
    const days = getTexts(graduated(1)).slice(1).map(Number.parseFloat)
    expect(days[0]).toBe(1)
    expect(new Set(days).size).toBe(3)
  })

  test('ease follows the grades and has a floor', () => {
    const getEase = (grade: Grade, ease: number) =>
      applyAnswer(graduated(10, ease), grade, SETTINGS, MOMENT).easePercent
    expect([getEase('again', 250), getEase('hard', 250), getEase('good', 250), getEase('easy', 250)]).toEqual(
      [230, 235, 250, 265],
    )
    expect(getEase('again', 140)).toBe(130)
  })
})

test('the time under each button is the time that comes true', () => {
  let schedules = [NEW_SCHEDULE]
  for (let round = 0; round < 5; round++) {
    schedules = schedules.flatMap(schedule =>
      getAnswerButtons(schedule, SETTINGS, MOMENT.seed, false).map(({ type, repeat }) => {
        const next = applyAnswer(schedule, type, SETTINGS, MOMENT)
        const [amount, unit] = repeat.split(' ')
        const seconds = Number(amount) * (unit === 'd' ? 86400 : unit === 'h' ? 3600 : 60)
        const expected = next.state === 'graduated' ? seconds - 20 * 3600 : seconds
        expect((next.nextReviewAt ?? 0) - NOW).toBe(expected)
        return next
      }),
    )
  }
})

test('cards for tomorrow do not come back right after midnight, but all at four when they were learned after eleven', () => {
  const eleven = NOW + 3 * 3600
  for (const minute of [10, 50]) {
    const moment = { ...MOMENT, now: eleven + minute * 60 }
    const { intervalMinutes, nextReviewAt } = applyAnswer(graduated(1), 'hard', SETTINGS, moment)
    expect([intervalMinutes, nextReviewAt]).toEqual([1440, eleven + 5 * 3600])
  }
})

test('cards that were learned together spread over neighbouring days, the same way each time', () => {
  const getDays = () =>
    Array.from({ length: 200 }, (_, seed) => {
      const next = applyAnswer(graduated(40), 'good', SETTINGS, { ...MOMENT, seed })
      return (next.intervalMinutes ?? 0) / 1440
    })
  const days = getDays()
  expect(Math.min(...days)).toBe(95)
  expect(Math.max(...days)).toBe(105)
  expect(new Set(days).size).toBe(11)
  expect(getDays()).toEqual(days)
})

test('speed learning has two grades and no dates', () => {
  expect(getAnswerButtons(NEW_SCHEDULE, SETTINGS, 1, true)).toEqual([
    { type: 'study_again', repeat: '' },
    { type: 'got_it', repeat: '' },
  ])
  expect(answerAll(['study_again', 'got_it'])).toEqual({ ...NEW_SCHEDULE, state: 'got_it', reviewCount: 2 })
})

test.each<[string, largest: number | null, largestNew: number | null, today: number[]]>([
  ['without limits', null, null, [9, 5, 6]],
  ['with a limit for new cards', 100, 4, [3, 5, 6]],
  ['known cards come before new ones', 10, 4, [2, 5, 6]],
  ['cards in their learning steps are always finished', 5, 4, [0, 5, 3]],
  ['with limits that were lowered during the day', 1, 0, [0, 5, 0]],
])('what is left for today, %s', (_name, maxCardsPerDay, newCardsPerDay, today) => {
  const available = { newCards: 9, learningCards: 5, graduatedCards: 6 }
  const left = limitToday(available, { newCardsPerDay, maxCardsPerDay }, { cards: 2, newCards: 1 })
  expect([left.newCards, left.learningCards, left.graduatedCards]).toEqual(today)
})
