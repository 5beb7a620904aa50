import { Image } from 'expo-image'
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import { IS_ANDROID } from '../Flags'
import type { ImageFile, ShrinkImage } from './types'

/**
 * Cameras take photos of up to 200 megapixels. Read in full these need 800 MB, and Android ends the app. So they are read
 * at their final size. Pictures of other types may be animated, and could then not be saved.
 */
const readPhoto = async ({ uri, type }: ImageFile, maxSide: number) =>
  IS_ANDROID && type === 'image/jpeg' && uri.startsWith('file:')
    ? Image.loadAsync(uri, { maxWidth: maxSide, maxHeight: maxSide })
    : uri

/** A JPEG has no transparency: the clear parts of logos and stickers would become black. */
const TRANSPARENT_FORMATS: Readonly<Record<string, SaveFormat>> = {
  'image/png': SaveFormat.PNG,
  'image/webp': SaveFormat.WEBP,
}

export const shrinkImage: ShrinkImage = async (file, { maxSide, quality }) => {
  const original = await ImageManipulator.manipulate(await readPhoto(file, maxSide)).renderAsync()
  const isTooLarge = Math.max(original.width, original.height) > maxSide
  const side = original.width > original.height ? { width: maxSide } : { height: maxSide }
  const image = isTooLarge ? await ImageManipulator.manipulate(original).resize(side).renderAsync() : original
  const format = TRANSPARENT_FORMATS[file.type ?? ''] ?? SaveFormat.JPEG
  const result = await image.saveAsync({ compress: quality, format })
  return { uri: result.uri, name: file.name, type: `image/${format}` }
}
