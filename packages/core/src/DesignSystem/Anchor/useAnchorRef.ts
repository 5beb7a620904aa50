import { useRef } from 'react'
import type { View } from 'react-native'

/** Give it to an `Anchor` or a view, and then to the popover or tooltip that opens beside it. */
export function useAnchorRef() {
  return useRef<View>(null)
}
