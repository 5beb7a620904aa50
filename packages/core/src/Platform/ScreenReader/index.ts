import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect } from 'react'
import { AccessibilityInfo, Platform } from 'react-native'
import type { Announce, UseIsScreenReaderOn, UseSpokenStatus } from './types'
import { useIsOn } from './useIsOn'

export const useIsScreenReaderOn: UseIsScreenReaderOn = () => useIsOn()

export const announce: Announce = text => {
  // Queued behind the name of the button that was just pressed.
  if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true })
}

/** Neighbouring views may show the same text at once, as the cards of a preview that could not load. */
let justSaid: string | undefined

export const useSpokenStatus: UseSpokenStatus = (status: Parameters<UseSpokenStatus>[0]) => {
  const navigation = useContext(NavigationContext)
  useEffect(() => {
    // A deck's list loads again when the app returns, also below a study session: its errors would interrupt the card.
    if (!status || status === justSaid || navigation?.isFocused() === false) return
    justSaid = status
    queueMicrotask(() => {
      justSaid = undefined
    })
    if (Platform.OS === 'android') AccessibilityInfo.announceForAccessibility(status)
    else announce(status)
  }, [status, navigation])
}
