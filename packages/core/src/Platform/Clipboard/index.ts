import * as ExpoClipboard from 'expo-clipboard'
import { IS_ANDROID } from '../Flags'
import { KeyboardFocus } from '../KeyboardFocus'
import type { Clipboard as ClipboardContract } from './types'

export const Clipboard = {
  copy: async text => {
    const holder = KeyboardFocus.getHolder()
    // Browsers refuse this without a user's gesture; nothing can be done here.
    await ExpoClipboard.setStringAsync(text).catch(() => undefined)
    // At addresses without https, copying takes the focus.
    if (!KeyboardFocus.getHolder()) holder?.focus()
  },
  // Before an app reads what another one has copied, iPhones ask the user. What kind of content it is, they tell at once.
  getAddress: async () => {
    if (IS_ANDROID) return ExpoClipboard.getStringAsync()
    return ((await ExpoClipboard.hasUrlAsync()) && (await ExpoClipboard.getUrlAsync())) || ''
  },
  getImage: async format => {
    if (!(await ExpoClipboard.hasImageAsync())) return null
    return (await ExpoClipboard.getImageAsync({ format }))?.data ?? null
  },
} satisfies ClipboardContract
