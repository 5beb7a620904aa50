import { BrowserPage } from '@core/Platform/BrowserPage'
import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { useLatestCallback } from './useLatestCallback'

/** Opens the app's menu instead of the browser's. Does nothing on phones. */
export function useContextMenu(
  viewRef: RefObject<View | null>,
  onOpen: (place: { top: number; left: number }) => void,
) {
  const open = useLatestCallback(onOpen)
  useEffect(() => BrowserPage.onContextMenu(viewRef.current, open), [viewRef, open])
}
