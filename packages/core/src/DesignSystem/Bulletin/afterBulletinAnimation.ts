import { ANIMATION_DURATION } from './constants'

/** Runs the callback once a sheet that opens now has arrived. */
export function afterBulletinAnimation(callback: () => void) {
  setTimeout(callback, ANIMATION_DURATION)
}
