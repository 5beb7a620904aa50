/** The default width and height of icons. Other components reserve this space for them. */
export const DEFAULT_ICON_SIZE = 24

/** The sizes in which icons are used, in points. */
export const SIZES = [8, 12, 14, 16, 20, 24, 28, 32, 36, 40, 48, 52, 64] as const

/** The diameter of the round container, for every icon size. */
export const CONTAINER_SIZE = 20

export const CONTAINER_TYPES = ['secondary'] as const
export type ContainerType = (typeof CONTAINER_TYPES)[number]
