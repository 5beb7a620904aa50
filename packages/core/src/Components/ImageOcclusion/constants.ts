import { IS_WEB } from '@core/Platform/Flags'

export const IO_MIN_IMAGE_SCALE = 1
export const IO_MAX_IMAGE_SCALE = 3
export const IO_IMAGE_SCALE_STEPS = [1, 1.5, 2, 2.5, 3] as const

/** No mask has this id: none is focused. */
export const DEFAULT_FOCUSED_MASK_ID = '0'

/** How far a finger goes, in points, before it moves a mask or the picture. */
export const PEN_GESTURE_MIN_DISTANCE = IS_WEB ? 8 : 5

/** Masks of one batch appear one after another. */
export const IO_MASK_REVEAL_STAGGER_MS = 75
export const IO_MASK_REVEAL_DURATION_MS = 135
export const IO_MASK_REVEAL_INITIAL_SCALE = 0.96

export const MIN_MASK_SIZE = 6
export const IO_MASK_BORDER = IS_WEB ? 1 : 2
/** While the builder shows how the cards will look. */
export const IO_MASK_OUTLINE_WIDTH = IS_WEB ? 0.5 : 1

export const CORNERS = ['bottomLeft', 'bottomRight', 'topLeft', 'topRight'] as const
export type Corner = (typeof CORNERS)[number]
/** The side of a corner handle. A focused mask that is no larger than one hides them. */
export const IO_MASK_CORNER_SIZE = 12

/** How near to a straight angle a turn snaps, in degrees. */
export const SNAP_DEGREES_OFFSET = 2.5
/** Faster turns do not snap: points a second for a dragged handle, degrees a second for two fingers. */
export const MAX_SNAP_POINTS_VELOCITY = 50
export const MAX_SNAP_DEGREES_VELOCITY = 3
