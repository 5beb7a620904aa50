import * as ExpoSharing from 'expo-sharing'
import { findNodeHandle, Platform, Share } from 'react-native'
import type { Sharing } from './types'

export const sharing: Sharing = {
  shareText: async text => {
    await Share.share({ message: text })
  },
  shareFile: async ({ uri, mimeType, title, anchor }) => {
    if (Platform.OS === 'ios') {
      const node = anchor?.current ? findNodeHandle(anchor.current) : null
      const result = await Share.share({ url: uri }, { anchor: node ?? undefined })
      return {
        isShared: result.action === Share.sharedAction,
        activityType: result.activityType ?? undefined,
      }
    }
    await ExpoSharing.shareAsync(uri, { mimeType, dialogTitle: title })
    return { isShared: true }
  },
}
