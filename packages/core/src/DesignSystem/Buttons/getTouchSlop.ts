import type { Insets } from 'react-native'

/** Points that a finger hits safely. */
const MIN_TOUCH_HEIGHT = 44

/** How far a button reaches beyond its edges. A wide one only does so above and below, where there is room. */
export function getTouchSlop(height: number, isRound = false): Insets | undefined {
  const slop = (MIN_TOUCH_HEIGHT - height) / 2
  if (slop <= 0) return undefined
  return isRound ? { top: slop, bottom: slop, left: slop, right: slop } : { top: slop, bottom: slop }
}
