import { IS_ANDROID } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { View } from 'react-native'
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'

type Props = {
  numberOfTapsRequired?: number
  onComplete: () => void
  children?: ReactNode
}

/** A hidden switch: enough taps in a row trigger it. */
export function TapView({ numberOfTapsRequired = 10, onComplete, children }: Props) {
  const taps = Gesture.Tap()
    .numberOfTaps(numberOfTapsRequired)
    .runOnJS(true)
    .onEnd((_, isSuccessful) => {
      if (isSuccessful) onComplete()
    })
  const view = (
    <GestureDetector gesture={taps}>
      <View>{children}</View>
    </GestureDetector>
  )
  return IS_ANDROID ? <GestureHandlerRootView style={{ flexGrow: 1 }}>{view}</GestureHandlerRootView> : view
}
