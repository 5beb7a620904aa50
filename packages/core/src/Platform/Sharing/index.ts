import * as ExpoSharing from 'expo-sharing'
import { Share } from 'react-native'
import type { Sharing } from './types'

export const sharing: Sharing = {
  shareText: async text => {
    await Share.share({ message: text })
  },
  shareFile: ({ uri, mimeType, title }) => ExpoSharing.shareAsync(uri, { mimeType, dialogTitle: title }),
}
