import { IS_WEB } from '@core/Platform/Flags'
import { type ReactNode, useMemo } from 'react'
import { PanResponder, StyleSheet, View } from 'react-native'

type Props = { children: ReactNode; onNext: () => void; onPrevious: () => void }

/** Points that a finger moves to the side before it means another card, and no longer a scroll or a tap. */
const [START, SWIPE] = [16, 48]

/** Phones go from card to card by a swipe; browsers have arrows. */
export function SwipeableCards({ children, onNext, onPrevious }: Props) {
  const responder = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_event, { dx, dy }) =>
          !IS_WEB && Math.abs(dx) > START && Math.abs(dx) > 2 * Math.abs(dy),
        onPanResponderRelease: (_event, { dx }) => {
          if (dx < -SWIPE) onNext()
          if (dx > SWIPE) onPrevious()
        },
      }),
    [onNext, onPrevious],
  )
  return (
    <View style={styles.fill} {...responder.panHandlers}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
