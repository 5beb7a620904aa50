import { MAX_SCALE_SPACING, MIN_SCALE } from '../constants'

/** Wide touchables shrink by a few points instead of a share of their width. */
export const getPressedScale = (width: number) => Math.max((width - MAX_SCALE_SPACING) / width, MIN_SCALE)
