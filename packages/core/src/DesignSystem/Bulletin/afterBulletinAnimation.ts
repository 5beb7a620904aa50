import { ANIMATION_DURATION } from './constants'

/** Calls back after the opening animation of a sheet that opens now. */
export function afterBulletinAnimation(callback: () => void) {
  setTimeout(callback, ANIMATION_DURATION)
}
