import { ImagePicker } from '@core/Platform/ImagePicker'
import type { PhotoFile, ShrinkOptions } from '@core/Platform/ImagePicker/types'

/** As large as the app needs it. Animated pictures stay as they are: a smaller copy would stand still. */
export const compressImage = async (photo: PhotoFile, options: ShrinkOptions) =>
  photo.type === 'image/gif' ? photo : ImagePicker.shrink(photo, options)
