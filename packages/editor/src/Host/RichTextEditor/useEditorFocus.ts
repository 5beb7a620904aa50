import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { IS_ANDROID } from '@core/Platform/Flags'
import { useEffect, useRef } from 'react'
import { Keyboard, type TextInput } from 'react-native'
import type { useEditorChannel } from './useEditorChannel'

const ANDROID_FOCUS_DELAY_MS = 100

/** Focuses and blurs the page. `isFocused` holds what the page has last reported. */
export function useEditorFocus(channel: ReturnType<typeof useEditorChannel>['channel']) {
  const isFocused = useRef(false)
  const keyboardOpener = useRef<TextInput>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)

  const focus = useLatestCallback(() => {
    if (isFocused.current) return
    const focusPage = () => {
      channel.requestFocus()
      channel.post({ actionType: 'EVENT', eventType: 'focus' })
    }
    if (!IS_ANDROID) return focusPage()
    setTimeout(() => {
      if (!isFocused.current) keyboardOpener.current?.focus()
      focusPage()
    }, ANDROID_FOCUS_DELAY_MS)
  })
  const focusAfter = (delay: number) => {
    clearTimeout(timer.current)
    if (delay > 0) timer.current = setTimeout(focus, delay)
    else focus()
  }
  useEffect(() => () => clearTimeout(timer.current), [])

  const blur = useLatestCallback(() => {
    if (isFocused.current) channel.post({ actionType: 'EVENT', eventType: 'blur' })
  })
  useEffect(() => {
    if (!IS_ANDROID) return
    // The back key closes the keyboard, but the page still believes that it has the focus.
    const subscription = Keyboard.addListener('keyboardDidHide', blur)
    return () => subscription.remove()
  }, [blur])

  return { isFocused, keyboardOpener, focus, focusAfter, blur }
}
