import { shrinkImage } from '@core/Platform/ShrinkImage'
import type { ImageFile, ShrinkOptions } from '@core/Platform/ShrinkImage/types'

const PNG_ADDRESS = /\.png(?:[?#]|$)/i

/** Pictures from the network come without their type. */
const guessType = ({ type, uri }: ImageFile) => type ?? (PNG_ADDRESS.test(uri) ? 'image/png' : undefined)

/** As large as the app needs it. Animated pictures stay as they are: a smaller copy would stand still. */
export const compressImage = async (image: ImageFile, options: ShrinkOptions) =>
  image.type === 'image/gif' ? image : shrinkImage({ ...image, type: guessType(image) }, options)
