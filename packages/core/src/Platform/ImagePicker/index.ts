import { ImageManipulator, SaveFormat } from 'expo-image-manipulator'
import * as Picker from 'expo-image-picker'
import { Platform } from 'react-native'
import type { ImagePicker as Contract } from './types'

const OPTIONS: Picker.ImagePickerOptions = { mediaTypes: ['images'], exif: false }

export const ImagePicker = {
  async requestPermission(source) {
    // Android's own gallery needs none, and neither do browsers.
    if (Platform.OS === 'web' || (source === 'library' && Platform.OS === 'android')) return 'granted'
    const request =
      source === 'camera' ? Picker.requestCameraPermissionsAsync : Picker.requestMediaLibraryPermissionsAsync
    const { granted, canAskAgain } = await request()
    if (granted) return 'granted'
    return canAskAgain ? 'denied' : 'blocked'
  },

  async pick(source) {
    const launch = source === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync
    const { assets } = await launch(OPTIONS)
    const asset = assets?.[0]
    return asset && { uri: asset.uri, name: asset.fileName ?? undefined, type: asset.mimeType }
  },

  async shrink(photo, { maxSide, quality }) {
    const original = await ImageManipulator.manipulate(photo.uri).renderAsync()
    const { width, height } = original
    const isTooLarge = Math.max(width, height) > maxSide
    const side = width > height ? { width: maxSide } : { height: maxSide }
    const image = isTooLarge
      ? await ImageManipulator.manipulate(original).resize(side).renderAsync()
      : original
    // A drawing or a cut-out keeps its transparent ground.
    const isPNG = photo.type === 'image/png'
    const format = isPNG ? SaveFormat.PNG : SaveFormat.JPEG
    const { uri } = await image.saveAsync({ compress: quality, format })
    return { uri, name: photo.name, type: isPNG ? 'image/png' : 'image/jpeg' }
  },
} satisfies Contract
