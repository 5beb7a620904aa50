import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import type { FocusHolder } from '@core/Platform/KeyboardFocus/types'
import { type RefObject, useLayoutEffect, useRef } from 'react'
import type { View } from 'react-native'
import { useLatestCallback } from '../Hooks/useLatestCallback'
import { closeLayer, type LayerLevel, openLayer } from './layers'

/**
 * Puts something over the screens for as long as it is open: the back button and Escape ask the top
 * layer alone to close, and the keyboard's focus returns to where it was. Call it outside of the layer's
 * portal and give the reference to the layer's view, inside a `FocusLoop`.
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
    // An alert that follows another at once finds the focus still in that one.
    if (!viewRef.current || !holder?.isInside(viewRef.current)) opener.current = holder
    const layer = { level, viewRef, requestClose, opener: opener.current }
    openLayer(layer)
    return () => closeLayer(layer)
  }, [isOpen, level, requestClose])

  return viewRef
}
