import { getIsWideLayout } from '../Layout/getIsWideLayout'

/** The drawing's own size, and how much of its top is cut off by the edge of the window. */
const WIDTH = 390
const HEIGHT = 548
const CUT = 40
/** What the words and the button below the graphic need. */
const TEXT_HEIGHT = 336

type Window = { width: number; height: number; isTablet: boolean; isWeb: boolean }

/**
 * Where the start graphic stands. It fills the width of a phone, and on tablets the height of the screen; it never
 * reaches down behind the words.
 */
export function getStartGraphicFrame({ width, height, isTablet, isWeb }: Window) {
  if (!isWeb && getIsWideLayout(width, isTablet)) {
    const fittingWidth = Math.min(width, (height * WIDTH) / HEIGHT)
    return { width: fittingWidth, left: (width - fittingWidth) / 2, top: -0.3 * height }
  }
  const free = Math.max(height - TEXT_HEIGHT, 0)
  const fittingWidth = Math.min(width, (free * WIDTH) / (HEIGHT - CUT))
  return { width: fittingWidth, left: (width - fittingWidth) / 2, top: (-CUT * fittingWidth) / WIDTH }
}
