import { IS_WEB } from '@core/Platform/Flags'

export const IO_MIN_IMAGE_SCALE = 1
export const IO_MAX_IMAGE_SCALE = 3
export const IO_IMAGE_SCALE_STEPS = [1, 1.5, 2, 2.5, 3] as const

/** Means that no mask is focused; no mask has this id. */
export const DEFAULT_FOCUSED_MASK_ID = '0'

/** How far a pointer moves, in points, before it moves a mask or the picture. */
export const PEN_GESTURE_MIN_DISTANCE = IS_WEB ? 8 : 5

/** The masks of a batch appear one after another. */
export const IO_MASK_REVEAL_STAGGER_MS = 75
export const IO_MASK_REVEAL_DURATION_MS = 135
export const IO_MASK_REVEAL_INITIAL_SCALE = 0.96

export const MIN_MASK_SIZE = 6
export const IO_MASK_BORDER = IS_WEB ? 1 : 2
/** Applies while the builder previews the cards. */
export const IO_MASK_OUTLINE_WIDTH = IS_WEB ? 0.5 : 1

export const CORNERS = ['bottomLeft', 'bottomRight', 'topLeft', 'topRight'] as const
export type Corner = (typeof CORNERS)[number]
/** The side length of a corner handle. Focused masks up to this size have no handles. */
export const IO_MASK_CORNER_SIZE = 12

/** How close to a quarter turn an angle snaps, in degrees. */
export const SNAP_DEGREES_OFFSET = 2.5
/** Faster turns do not snap. In points per second for a handle, degrees per second for two fingers. */
export const MAX_SNAP_POINTS_VELOCITY = 50
export const MAX_SNAP_DEGREES_VELOCITY = 3
