import { getIsWideLayout } from '../Layout/getIsWideLayout'

/** The drawing's own size, and how much of its top is cut off by the edge of the window. */
const WIDTH = 390
const HEIGHT = 548
const CUT = 40
/** What the words and the button below the graphic need. */
const TEXT_HEIGHT = 336

/** A smaller graphic than this is none. */
const SMALLEST_WIDTH = 100

type Window = { width: number; height: number; isTablet: boolean; isWeb: boolean }

/**
 * Where the start graphic stands. It fills the width of a phone, and on tablets the height of the screen; it never
 * reaches down behind the words. In a window without room for it there is none.
 */
export function getStartGraphicFrame({ width, height, isTablet, isWeb }: Window) {
  const freeHeight = height - TEXT_HEIGHT
  if (!isWeb && getIsWideLayout(width, isTablet) && 0.7 * height <= freeHeight) {
    const fittingWidth = Math.min(width, (height * WIDTH) / HEIGHT)
    return { width: fittingWidth, left: (width - fittingWidth) / 2, top: -0.3 * height }
  }
  const fittingWidth = Math.min(width, (freeHeight * WIDTH) / (HEIGHT - CUT))
  if (fittingWidth < SMALLEST_WIDTH) return undefined
  return { width: fittingWidth, left: (width - fittingWidth) / 2, top: (-CUT * fittingWidth) / WIDTH }
}
