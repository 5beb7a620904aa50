import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

type Props = {
  isVisible: boolean
  children: ReactNode
  /** Vertical content comes from above, horizontal content from the side that follows it. */
  direction?: 'vertical' | 'horizontal'
  containerStyle?: StyleProp<ViewStyle>
  /** Milliseconds. */
  showAnimationDuration?: number
}

/** Makes room for its content as it slides in, and gives the room back as it leaves. */
export function SlideIn(props: Props) {
  const { isVisible, children, direction = 'horizontal', containerStyle, showAnimationDuration = 250 } = props
  const isVertical = direction === 'vertical'
  const [phase, setPhase] = useState<'shown' | 'moving' | 'hidden'>(isVisible ? 'shown' : 'hidden')
  const [wasVisible, setWasVisible] = useState(isVisible)
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible)
    setPhase('moving')
  }

  const progress = useSharedValue(isVisible ? 1 : 0)
  const width = useSharedValue(0)
  const height = useSharedValue(0)

  useEffect(() => {
    if (phase !== 'moving') return
    const settle = () => setPhase(isVisible ? 'shown' : 'hidden')
    const timing = { duration: showAnimationDuration, easing: Easing.out(Easing.cubic) }
    progress.set(
      withTiming(isVisible ? 1 : 0, timing, isFinished => {
        'worklet'
        if (isFinished) scheduleOnRN(settle)
      }),
    )
  }, [phase, isVisible, showAnimationDuration, progress])

  // Owners drop a text, such as an error, as they hide it.
  const shownChildren = useRef(children)
  if (isVisible) shownChildren.current = children

  const isMoving = phase === 'moving'
  const animatedStyle = useAnimatedStyle(() => ({
    opacity: progress.get(),
    width: isMoving && !isVertical ? width.get() * progress.get() : 'auto',
    height: isMoving ? height.get() * (isVertical ? progress.get() : 1) : 'auto',
  }))

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    width.set(layout.width)
    height.set(layout.height)
  }

  if (phase === 'hidden') return null
  return (
    <Animated.View style={[isMoving && styles.clipped, containerStyle, animatedStyle]}>
      <View
        onLayout={measure}
        style={isMoving && (isVertical ? styles.movingVertically : styles.movingHorizontally)}
      >
        {shownChildren.current}
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  movingVertically: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  movingHorizontally: { position: 'absolute', left: 0, top: 0 },
})
