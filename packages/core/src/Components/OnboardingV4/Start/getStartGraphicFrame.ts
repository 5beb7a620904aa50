import { getIsWideLayout } from '../Layout/getIsWideLayout'

/** The drawing's own size, and how much of its top is outside the window. */
const WIDTH = 390
const HEIGHT = 548
const CUT = 40
/** The height of the text and the button below the graphic. */
const TEXT_HEIGHT = 336

/** Below this width the graphic is hidden. */
const SMALLEST_WIDTH = 100

type Window = { width: number; height: number; isTablet: boolean; isWeb: boolean }

/**
 * The position of the start graphic. It fills the width of a phone or the height of a tablet, and ends above the text.
 * Undefined in windows without room for it.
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
