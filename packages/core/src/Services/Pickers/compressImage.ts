import { files } from '@core/Platform/Files'
import { shrinkImage } from '@core/Platform/ShrinkImage'
import type { ImageFile, ShrinkOptions } from '@core/Platform/ShrinkImage/types'

const PNG_ADDRESS = /\.png(?:[?#]|$)/i

/** Pictures from the web have no type. */
const guessType = ({ type, uri }: ImageFile) => type ?? (PNG_ADDRESS.test(uri) ? 'image/png' : undefined)

const WEBP_FLAGS = 20
const WEBP_ANIMATION = 2

async function checkIsAnimated({ type, uri }: ImageFile) {
  if (type !== 'image/webp') return type === 'image/gif'
  const header = (await files.readBytes(uri)).subarray(0, WEBP_FLAGS + 1)
  const hasFlags = new TextDecoder().decode(header).includes('VP8X')
  return hasFlags && ((header[WEBP_FLAGS] ?? 0) & WEBP_ANIMATION) !== 0
}

/**
 * Scales a picture down to the size that the app needs. Animated ones stay unchanged, since a smaller copy would lose
 * the animation.
 */
export const compressImage = async (image: ImageFile, options: ShrinkOptions) =>
  (await checkIsAnimated(image)) ? image : shrinkImage({ ...image, type: guessType(image) }, options)
