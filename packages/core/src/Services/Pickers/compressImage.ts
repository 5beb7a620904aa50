import { shrinkImage } from '@core/Platform/ShrinkImage'
import type { ImageFile, ShrinkOptions } from '@core/Platform/ShrinkImage/types'

/** As large as the app needs it. Animated pictures stay as they are: a smaller copy would stand still. */
export const compressImage = async (image: ImageFile, options: ShrinkOptions) =>
  image.type === 'image/gif' ? image : shrinkImage(image, options)
