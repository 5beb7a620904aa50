import { ANIMATION_DURATION } from '@core/DesignSystem/Bulletin/constants'
import { IS_WEB } from '@core/Platform/Flags'

/** Replaces one sheet with another: phones can open the next only after the first has closed. */
export function swapBulletinsWithDelay(hide: () => void, next?: () => void) {
  hide()
  if (!next) return
  if (IS_WEB) next()
  else setTimeout(next, ANIMATION_DURATION)
}
