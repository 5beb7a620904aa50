import { MAX_SCALE_SPACING, MIN_SCALE } from '../constants'

/** A wide touchable shrinks by a few points, not by a share of its width. */
export const getPressedScale = (width: number) => Math.max((width - MAX_SCALE_SPACING) / width, MIN_SCALE)
