import { IS_ANDROID, IS_IOS } from '@core/Platform/Flags'
import { useEffect, useState } from 'react'
import { Keyboard, View } from 'react-native'
import { useSafeAreaInsets } from '../Hooks/useSafeAreaInsets'
import { useWindowSize } from '../Hooks/useWindowSize'

// Android reports the keyboard only after it has opened.
const SHOW_EVENT = IS_IOS ? 'keyboardWillShow' : 'keyboardDidShow'
const HIDE_EVENT = IS_IOS ? 'keyboardWillHide' : 'keyboardDidHide'

const getKeyboard = () => Keyboard.metrics?.()

/** As high as the on-screen keyboard plus `topSpacing`. Without a keyboard it has no height. */
export function KeyboardSpacer({ topSpacing = 0 }: { topSpacing?: number }) {
  const [keyboard, setKeyboard] = useState(getKeyboard)
  const { bottom } = useSafeAreaInsets()
  const window = useWindowSize()

  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener(SHOW_EVENT, event => {
        Keyboard.scheduleLayoutAnimation?.(event)
        setKeyboard(event.endCoordinates)
      }),
      Keyboard.addListener(HIDE_EVENT, event => {
        Keyboard.scheduleLayoutAnimation?.(event)
        setKeyboard(undefined)
      }),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [])

  let height = 0
  if (keyboard) {
    // While a tablet has a keyboard of its own, only the bar above the one on the screen is visible, and iOS reports the
    // height of both. Android measures from the top of the navigation bar, which the keyboard covers too.
    const visible = IS_IOS ? Math.min(keyboard.height, window.height - keyboard.screenY) : keyboard.height
    const coveredBar = IS_ANDROID ? bottom : 0
    if (visible > 0) height = Math.max(0, visible + coveredBar + topSpacing)
  }
  return <View style={{ height }} pointerEvents="none" />
}
