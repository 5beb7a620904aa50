import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import type { FocusHolder } from '@core/Platform/KeyboardFocus/types'
import { type RefObject, useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'
import { useLatestCallback } from '../Hooks/useLatestCallback'
import { closeLayer, type LayerLevel, openLayer } from './layers'

/**
 * Registers an open layer above the screens: only the top layer handles the back button and Escape, and the focus
 * returns to its opener. Call it outside the layer's portal, and pass the ref to the layer's view inside a `FocusLoop`.
 */
export function useLayer(
  isOpen: boolean,
  level: LayerLevel,
  onRequestClose: (() => void) | undefined,
): RefObject<View | null> {
  const viewRef = useRef<View>(null)
  const opener = useRef<FocusHolder>(null)
  const requestClose = useLatestCallback(onRequestClose)

  useLayoutEffect(() => {
    if (!isOpen) return
    const holder = KeyboardFocus.getHolder()
    // If an alert directly follows another, the focus is still in the old one, which is not its opener.
    if (!viewRef.current || !holder?.isInside(viewRef.current)) opener.current = holder
    const layer = { level, viewRef, requestClose, opener: opener.current }
    openLayer(layer)
    return () => closeLayer(layer)
  }, [isOpen, level, requestClose])

  return viewRef
}
