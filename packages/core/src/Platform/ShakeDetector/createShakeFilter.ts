/** In units of gravity. Walking stays below it, and so does putting the phone down. */
const STRONG = 2.2
/** The number of strong movements that make a shake, and the milliseconds in which they must come. */
const MOVEMENTS = 4
const DURATION = 1000
/** Milliseconds after a shake in which further movements still belong to it. */
const PAUSE = 1500

type Acceleration = { x: number; y: number; z: number }

/** Detects a shake: several strong movements back and forth in a short time. */
export function createShakeFilter(onShake: () => void) {
  let times: number[] = []
  let lastDirection = 0
  let silentUntil = 0
  return ({ x, y, z }: Acceleration, now: number) => {
    if (now < silentUntil || Math.hypot(x, y, z) < STRONG) return
    const strongest = [x, y, z].reduce((a, b) => (Math.abs(b) > Math.abs(a) ? b : a))
    if (Math.sign(strongest) === lastDirection) return
    lastDirection = Math.sign(strongest)
    times = [...times.filter(time => now - time < DURATION), now]
    if (times.length < MOVEMENTS) return
    times = []
    silentUntil = now + PAUSE
    onShake()
  }
}
