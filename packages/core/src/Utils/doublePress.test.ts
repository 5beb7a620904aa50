import { getPressTime, noteChangeOfScreen, Presses } from './doublePress'

type Tap = { after?: number; x?: number; control?: string; opensAfter?: number | null; isClick?: boolean }

let time = 0

/** Says of each tap whether its control must ignore it. The first one is on "Delete deck". */
function tap(...taps: Tap[]) {
  const presses = new Presses()
  const now = jest.spyOn(performance, 'now')
  time += 10_000
  return taps.map(({ after = 150, x = 100, control, opensAfter = 0, isClick }, index) => {
    time += after
    now.mockReturnValue(time)
    if (isClick) presses.beginClick(index > 0, time)
    else presses.beginTap(x, 500)
    const isLeftOver = presses.checkIsLeftOver(control)
    presses.end()
    if (opensAfter === null || isLeftOver) return isLeftOver
    now.mockReturnValue(time + opensAfter)
    noteChangeOfScreen()
    return isLeftOver
  })
}

afterEach(() => jest.restoreAllMocks())

test.each<[string, Tap[], boolean[]]>([
  ['the second of a double tap, on what the first has opened', [{}, {}], [false, true]],
  ['the third, too', [{}, {}, { after: 100 }], [false, true, true]],
  [
    'one that waited while a slow phone opened the screen',
    [{ opensAfter: 800 }, { after: 850 }],
    [false, true],
  ],
  ['one by a user who has seen what opened', [{}, { after: 400 }], [false, false]],
  [
    'clicks on "Next", which browsers count as one series',
    [{ isClick: true }, { isClick: true, after: 400 }, { isClick: true, after: 400 }],
    [false, true, false],
  ],
  ['one on another place', [{}, { x: 200 }], [false, false]],
  ['quick grades, which open nothing', [{ opensAfter: null }, {}], [false, false]],
  ['"back" on two screens', [{ control: 'back' }, { control: 'back' }], [false, false]],
  ['"back" where "close" was', [{ control: 'close' }, { control: 'back' }], [false, true]],
])('which taps are ignored: %s', (_, taps, ignored) => expect(tap(...taps)).toEqual(ignored))

test('a press by a screen reader, which has no beginning, counts even right after a double tap', () => {
  const presses = new Presses()
  presses.beginTap(100, 500)
  noteChangeOfScreen()
  presses.beginTap(100, 500)
  presses.end()
  expect(presses.checkIsLeftOver()).toBe(false)
})

test.each([
  ['a busy page gets late', 199_200, 199_200],
  ['is minutes behind, after an iPad has slept', 20_000, 200_000],
  ['has no time, as keys on iPads', 0, 200_000],
])('the time of a press that %s', (_, timeStamp, time) => {
  jest.spyOn(performance, 'now').mockReturnValue(200_000)
  expect(getPressTime({ timeStamp })).toBe(time)
})
