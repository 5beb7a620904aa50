import { IS_WEB } from '@core/Platform/Flags'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'

type Props = { children: ReactNode; onNext: () => void; onPrevious: () => void }

/** A finger that first moves up or down scrolls the card. */
const ACTIVATION_RANGE: [number, number] = [-10, 10]
const SHORTEST_SWIPE = 48

/** Phones go from card to card by a swipe; browsers have arrows. */
export function SwipeableCards({ children, onNext, onPrevious }: Props) {
  const swipe = Gesture.Pan()
    .activeOffsetX(ACTIVATION_RANGE)
    .failOffsetY(ACTIVATION_RANGE)
    .runOnJS(true)
    .onEnd(({ translationX }) => {
      if (translationX < -SHORTEST_SWIPE) onNext()
      if (translationX > SHORTEST_SWIPE) onPrevious()
    })
  const cards = <View style={styles.fill}>{children}</View>
  return IS_WEB ? cards : <GestureDetector gesture={swipe}>{cards}</GestureDetector>
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
