/** What the loops and functions of a card's scripts call at each turn. */
export const CHECK_TIME = 'checkCardTime'

/** Milliseconds of one task. The app stands still meanwhile where the browser runs all frames in one process. */
const LONGEST_TASK = 1000
/** Two calls that lie further apart have had other work between them, which is not the card's. */
const LONGEST_STEP = 50

/** Ends scripts of the card that would never end, and whatever they begin after that. */
export function limitTime() {
  const { port1, port2 } = new MessageChannel()
  // Taken before any script of the card runs, so that none of them can put its own in their place.
  const { min } = Math
  const now = performance.now.bind(performance)
  const endTask = port2.postMessage.bind(port2)
  let last: number | undefined
  let spent = 0
  port1.onmessage = () => {
    last = undefined
    if (spent < LONGEST_TASK) spent = 0
  }
  const checkTime = () => {
    const time = now()
    if (last === undefined) endTask(null)
    else spent += min(time - last, LONGEST_STEP)
    last = time
    if (spent >= LONGEST_TASK) throw new Error('A script of this card does not end')
  }
  Object.defineProperty(window, CHECK_TIME, { value: checkTime })
}
