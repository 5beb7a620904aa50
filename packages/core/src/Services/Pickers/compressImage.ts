import { shrinkImage } from '@core/Platform/ShrinkImage'
import type { ImageFile, ShrinkOptions } from '@core/Platform/ShrinkImage/types'

const PNG_ADDRESS = /\.png(?:[?#]|$)/i

/** Pictures from the web have no type. */
const guessType = ({ type, uri }: ImageFile) => type ?? (PNG_ADDRESS.test(uri) ? 'image/png' : undefined)

/**
 * Scales a picture down to the size that the app needs. Animated ones stay unchanged, since a smaller copy would lose
 * the animation.
 */
export const compressImage = async (image: ImageFile, options: ShrinkOptions) =>
  image.type === 'image/gif' ? image : shrinkImage({ ...image, type: guessType(image) }, options)
