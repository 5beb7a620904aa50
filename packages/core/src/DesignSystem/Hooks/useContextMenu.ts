import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import { getWebElement } from '../Anchor/getWebElement'
import { useLatestCallback } from './useLatestCallback'

/** Opens the app's menu instead of the browser's. Does nothing on phones. */
export function useContextMenu(
  viewRef: RefObject<View | null>,
  onOpen: (place: { top: number; left: number }) => void,
) {
  const open = useLatestCallback(onOpen)
  useEffect(() => {
    const element = getWebElement(viewRef.current)
    const listener = (event: MouseEvent) => {
      event.preventDefault()
      // A long press selects the row, but some browsers also fire `contextmenu` for it.
      if (event instanceof PointerEvent && event.pointerType === 'touch') return
      open({ top: event.clientY, left: event.clientX })
    }
    element?.addEventListener('contextmenu', listener)
    return () => element?.removeEventListener('contextmenu', listener)
  }, [viewRef, open])
}
