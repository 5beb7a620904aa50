import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import type { ShrinkImage } from './types'

export const shrinkImage: ShrinkImage = async ({ uri, name, type }, { maxSide, quality }) => {
  const original = await ImageManipulator.manipulate(uri).renderAsync()
  const isTooLarge = Math.max(original.width, original.height) > maxSide
  const side = original.width > original.height ? { width: maxSide } : { height: maxSide }
  const image = isTooLarge ? await ImageManipulator.manipulate(original).resize(side).renderAsync() : original
  const isPNG = type === 'image/png'
  const format = isPNG ? SaveFormat.PNG : SaveFormat.JPEG
  const result = await image.saveAsync({ compress: quality, format })
  return { uri: result.uri, name, type: isPNG ? 'image/png' : 'image/jpeg' }
}
