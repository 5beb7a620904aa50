import { useRef, useState } from 'react'
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native'
import type { SwipeableRow as Contract } from './types'

/** Points that a finger moves sideways before the row follows. */
const THRESHOLD = 8
const DURATION = 200

/** After a drag with the mouse browsers send a click, which must not press the row. */
function ignoreNextClick() {
  const ignore = (event: Event) => event.stopPropagation()
  window.addEventListener('click', ignore, { capture: true, once: true })
  setTimeout(() => window.removeEventListener('click', ignore, { capture: true }))
}

/** For phone layouts in browsers, without the gesture library, which is too large there. */
export const SwipeableRow: Contract = ({ children, actionsWidth, renderActions }) => {
  const [isInUse, setIsInUse] = useState(false)
  const [offset] = useState(() => new Animated.Value(0))
  const touch = useRef({ x: 0, y: 0, from: 0, offset: 0 }).current

  const settle = (toValue: number) => {
    touch.offset = toValue
    Animated.timing(offset, { toValue, duration: DURATION, useNativeDriver: false }).start(
      ({ finished }) => finished && toValue === 0 && setIsInUse(false),
    )
  }
  const rest = () => settle(touch.offset < -actionsWidth / 2 ? -actionsWidth : 0)

  return (
    <View
      style={styles.container}
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        Object.assign(touch, { x: nativeEvent.pageX, y: nativeEvent.pageY, from: touch.offset })
        return false
      }}
      onMoveShouldSetResponderCapture={({ nativeEvent }) => {
        const x = Math.abs(nativeEvent.pageX - touch.x)
        return x > THRESHOLD && x > 2 * Math.abs(nativeEvent.pageY - touch.y)
      }}
      onResponderGrant={() => setIsInUse(true)}
      onResponderMove={({ nativeEvent }: GestureResponderEvent) => {
        touch.offset = Math.max(Math.min(touch.from + nativeEvent.pageX - touch.x, 0), -actionsWidth)
        offset.setValue(touch.offset)
      }}
      onResponderRelease={() => {
        ignoreNextClick()
        rest()
      }}
      onResponderTerminate={rest}
      onResponderTerminationRequest={() => false}
    >
      <Animated.View style={{ transform: [{ translateX: offset }] }}>
        {children}
        <View style={[styles.panel, { width: actionsWidth, right: -actionsWidth }]}>
          {isInUse && renderActions(() => settle(0))}
        </View>
      </Animated.View>
    </View>
  )
}

// The browser handles vertical scrolling.
const onlyVertical: object = { touchAction: 'pan-y' }
const styles = StyleSheet.create({
  container: { overflow: 'hidden', ...onlyVertical },
  panel: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
})
