import { useRef } from 'react'
import type { View } from 'react-native'

/** Pass the ref to an `Anchor` or a view, and to the popover or tooltip that opens beside it. */
export function useAnchorRef() {
  return useRef<View>(null)
}
