import { ANIMATION_DURATION } from '@core/DesignSystem/Bulletin/constants'
import { IS_WEB } from '@core/Platform/Flags'

/** One sheet after the other: phones show the next one when the first has gone. */
export function swapBulletinsWithDelay(hide: () => void, next?: () => void) {
  hide()
  if (!next) return
  if (IS_WEB) next()
  else setTimeout(next, ANIMATION_DURATION)
}
