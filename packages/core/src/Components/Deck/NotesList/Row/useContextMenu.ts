import { getWebElement } from '@core/DesignSystem/Anchor/getWebElement'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'
import type { PopupPlace } from '../Store/createNotesListStore'

/** Opens a menu of our own where the browser would open its. Phones have no second button. */
export function useContextMenu(viewRef: RefObject<View | null>, onOpen: (place: PopupPlace) => void) {
  const open = useLatestCallback(onOpen)
  useEffect(() => {
    const element = getWebElement(viewRef.current)
    const listener = (event: MouseEvent) => {
      event.preventDefault()
      // A finger that rests on the row selects it. Some browsers take that for a click of the second button as well.
      if (event instanceof PointerEvent && event.pointerType === 'touch') return
      open({ top: event.clientY, left: event.clientX, side: 'right' })
    }
    element?.addEventListener('contextmenu', listener)
    return () => element?.removeEventListener('contextmenu', listener)
  }, [viewRef, open])
}
