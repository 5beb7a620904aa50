import { noteChangeOfScreen, PressSeries } from './doublePress'

type Tap = { after?: number; x?: number; control?: string; isScreenChanged?: boolean }

/** Says of each tap whether its control must ignore it. The first one is on "Delete deck". */
function tap(...taps: Tap[]) {
  const presses = new PressSeries()
  const now = jest.spyOn(Date, 'now')
  let time = 10_000
  return taps.map(({ after = 150, x = 100, control, isScreenChanged = true }) => {
    time += after
    now.mockReturnValue(time)
    presses.beginTap(x, 500)
    const isLeftOver = presses.checkIsLeftOver(control)
    presses.end()
    if (isScreenChanged) noteChangeOfScreen()
    return isLeftOver
  })
}

afterEach(() => jest.restoreAllMocks())

test.each<[string, Tap[], boolean[]]>([
  ['the second of a double tap, on what the first has opened', [{}, {}], [false, true]],
  ['the third, too', [{}, {}, {}], [false, true, true]],
  ['one by a user who has seen what opened', [{}, { after: 400 }], [false, false]],
  ['one on another place', [{}, { x: 200 }], [false, false]],
  ['quick grades, which open nothing', [{ isScreenChanged: false }, {}], [false, false]],
  ['"back" on two screens', [{ control: 'back' }, { control: 'back' }], [false, false]],
])('which taps are ignored: %s', (_, taps, ignored) => expect(tap(...taps)).toEqual(ignored))

test('a press by a screen reader, which has no beginning, counts even right after a double tap', () => {
  const presses = new PressSeries()
  presses.beginTap(100, 500)
  noteChangeOfScreen()
  presses.beginTap(100, 500)
  presses.end()
  expect(presses.checkIsLeftOver()).toBe(false)
})
