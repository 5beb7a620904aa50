import { IS_ANDROID, IS_IOS } from '@core/Platform/Flags'
import { useEffect, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { useSafeAreaInsets } from '../Hooks/useSafeAreaInsets'

// Android reports the keyboard only after it has opened.
const SHOW_EVENT = IS_IOS ? 'keyboardWillShow' : 'keyboardDidShow'
const HIDE_EVENT = IS_IOS ? 'keyboardWillHide' : 'keyboardDidHide'

/** As high as the on-screen keyboard plus `topSpacing`. Without a keyboard it has no height. */
export function KeyboardSpacer({ topSpacing = 0 }: { topSpacing?: number }) {
  const [keyboardHeight, setKeyboardHeight] = useState(() => Keyboard.metrics?.()?.height ?? 0)
  const { bottom } = useSafeAreaInsets()

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(SHOW_EVENT, event => {
        Keyboard.scheduleLayoutAnimation?.(event)
        setKeyboardHeight(event.endCoordinates.height)
      }),
      Keyboard.addListener(HIDE_EVENT, event => {
        Keyboard.scheduleLayoutAnimation?.(event)
        setKeyboardHeight(0)
      }),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])

  // Android measures the keyboard from the top of the navigation bar, which the keyboard covers too.
  const coveredBarHeight = IS_ANDROID ? bottom : 0
  const height = keyboardHeight > 0 ? Math.max(0, keyboardHeight + coveredBarHeight + topSpacing) : 0
  return <View style={{ height }} pointerEvents="none" />
}
