import { checkIsOnTop } from '@core/DesignSystem/Layers/layers'
import { NO_OUTLINE } from '@core/DesignSystem/Tokens/outlines'
import { IS_WEB } from '@core/Platform/Flags'
import { KeyboardFocus } from '@core/Platform/KeyboardFocus'
import type { FocusHolder } from '@core/Platform/KeyboardFocus/types'
import { useIsFocused } from '@react-navigation/native'
import { type ReactNode, useEffect, useRef } from 'react'
import { StyleSheet, View } from 'react-native'

/**
 * Takes the keyboard and the screen reader of a browser into a screen that opens, and back to the control that was
 * pressed when the next screen closes. They would stay behind on a page that is gone.
 */
export function FocusScene({ title, children }: { title?: string | undefined; children: ReactNode }) {
  const isFocused = useIsFocused()
  const viewRef = useRef<View>(null)
  const pressed = useRef<FocusHolder>(null)

  useEffect(() => {
    if (!isFocused) return
    const timer = setTimeout(() => {
      if (!viewRef.current || !checkIsOnTop(null)) return
      if (!pressed.current?.focus()) KeyboardFocus.enter(viewRef.current)
    })
    return () => {
      clearTimeout(timer)
      // A menu that closes with the choice of its item gives the focus back to its button first.
      queueMicrotask(() => {
        pressed.current = KeyboardFocus.getHolder()
      })
    }
  }, [isFocused])

  // On a phone, TalkBack would stop at the whole screen to say the title that stands on it.
  const name = (IS_WEB && title) || undefined
  return (
    <View ref={viewRef} role="main" aria-label={name} tabIndex={-1} style={styles.scene}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ scene: { flex: 1, ...NO_OUTLINE } })
