/** The function that a card's scripts call at each turn of a loop and each function call. */
export const CHECK_TIME = 'checkCardTime'

/** Milliseconds for one task. Where the browser runs all frames in one process, the app freezes meanwhile. */
const LONGEST_TASK = 1000
/** Milliseconds. Calls further apart had other work between them, which does not count for the card. */
const LONGEST_STEP = 50

/** Stops card scripts that run too long, and everything that they start afterwards. */
export function limitTime() {
  const { port1, port2 } = new MessageChannel()
  // Taken before the card's scripts run, so that they cannot replace it.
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
