import type { Insets } from 'react-native'

/** The smallest touch height, in points. */
const MIN_TOUCH_HEIGHT = 44

/**
 * How far the touch area extends beyond a button's edges. Only above and below for wide buttons, which may have
 * neighbours.
 */
export function getTouchSlop(height: number, isRound = false): Insets | undefined {
  const slop = (MIN_TOUCH_HEIGHT - height) / 2
  if (slop <= 0) return undefined
  return isRound ? { top: slop, bottom: slop, left: slop, right: slop } : { top: slop, bottom: slop }
}
