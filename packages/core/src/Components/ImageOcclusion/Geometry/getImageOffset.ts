import type { ImageLayoutData } from '../types'

/** The empty space beside or above the fitted picture. */
export const getImageOffset = ({ containerWidth, containerHeight, width, height }: ImageLayoutData) => ({
  x: (containerWidth - width) / 2,
  y: (containerHeight - height) / 2,
})
