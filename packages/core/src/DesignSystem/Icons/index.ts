export { CONTAINER_SIZE, CONTAINER_TYPES, DEFAULT_ICON_SIZE, SIZES } from './constants'
export * from './Glyphs'
export { type IconComponent, type IconProps, makeIcon } from './makeIcon'
