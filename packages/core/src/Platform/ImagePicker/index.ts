import * as Picker from 'expo-image-picker'
import { Platform } from 'react-native'
import type { ImagePicker as Contract } from './types'

const OPTIONS: Picker.ImagePickerOptions = { mediaTypes: ['images'], exif: false }
const SQUARE: Picker.ImagePickerOptions = { allowsEditing: true, aspect: [1, 1] }

export const ImagePicker = {
  async requestPermission(source) {
    // Android's gallery and browsers need no permission.
    if (Platform.OS === 'web' || (source === 'library' && Platform.OS === 'android')) return 'granted'
    const request =
      source === 'camera' ? Picker.requestCameraPermissionsAsync : Picker.requestMediaLibraryPermissionsAsync
    const { granted, canAskAgain } = await request()
    if (granted) return 'granted'
    return canAskAgain ? 'denied' : 'blocked'
  },

  async pick(source, isSquare = false) {
    const launch = source === 'camera' ? Picker.launchCameraAsync : Picker.launchImageLibraryAsync
    const { assets } = await launch(isSquare ? { ...OPTIONS, ...SQUARE } : OPTIONS)
    const asset = assets?.[0]
    return asset && { uri: asset.uri, name: asset.fileName ?? undefined, type: asset.mimeType }
  },
} satisfies Contract
