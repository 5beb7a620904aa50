import * as ExpoClipboard from 'expo-clipboard'
import type { Clipboard as ClipboardContract } from './types'

export const Clipboard = {
  copy: text => {
    // A browser refuses without a user's gesture; there is nothing to do about it here.
    ExpoClipboard.setStringAsync(text).catch(() => undefined)
  },
  getText: () => ExpoClipboard.getStringAsync(),
  getImage: async format => (await ExpoClipboard.getImageAsync({ format }))?.data ?? null,
} satisfies ClipboardContract
