/** Icons are this wide and high unless told otherwise; other components size their icon slots by it. */
export const DEFAULT_ICON_SIZE = 24

/** The sizes that icons are drawn at, in points. */
export const SIZES = [8, 12, 14, 16, 20, 24, 28, 32, 36, 40, 48, 52, 64] as const

/** The side of the round container, whatever the icon's own size. */
export const CONTAINER_SIZE = 20

export const CONTAINER_TYPES = ['secondary'] as const
export type ContainerType = (typeof CONTAINER_TYPES)[number]
