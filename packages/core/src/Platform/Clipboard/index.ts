import * as ExpoClipboard from 'expo-clipboard'
import type { Clipboard as ClipboardContract } from './types'

export const Clipboard = {
  copy: text => {
    // Browsers refuse this without a user's gesture; nothing can be done here.
    ExpoClipboard.setStringAsync(text).catch(() => undefined)
  },
  getText: () => ExpoClipboard.getStringAsync(),
  getImage: async format => (await ExpoClipboard.getImageAsync({ format }))?.data ?? null,
} satisfies ClipboardContract
