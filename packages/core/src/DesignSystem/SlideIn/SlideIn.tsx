import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

type Props = {
  isVisible: boolean
  children: ReactNode
  /** Vertical content slides in from above, horizontal content from the right end of its row. */
  direction?: 'vertical' | 'horizontal'
  containerStyle?: StyleProp<ViewStyle>
  /** Milliseconds. */
  showAnimationDuration?: number
}

/** Grows to its content's size as it slides in, and shrinks as it slides out. */
export function SlideIn(props: Props) {
  const { isVisible, children, direction = 'horizontal', containerStyle, showAnimationDuration = 250 } = props
  const duration = useReducedMotion() ? 0 : showAnimationDuration
  const isVertical = direction === 'vertical'
  const [phase, setPhase] = useState<'shown' | 'moving' | 'hidden'>(isVisible ? 'shown' : 'hidden')
  const [wasVisible, setWasVisible] = useState(isVisible)
  if (isVisible !== wasVisible) {
    setWasVisible(isVisible)
    setPhase('moving')
  }
  const [size, setSize] = useState<{ width: number; height: number }>()

  const isMeasured = size !== undefined
  useEffect(() => {
    if (phase !== 'moving' || !isMeasured) return
    const settle = () => setPhase(isVisible ? 'shown' : 'hidden')
    const timer = setTimeout(settle, duration)
    return () => clearTimeout(timer)
  }, [phase, isVisible, isMeasured, duration])

  // Keeps the last content, since callers drop a text, such as an error, when they hide it.
  const shownChildren = useRef(children)
  if (isVisible) shownChildren.current = children

  const isMoving = phase === 'moving'
  const isOpen = isVisible && isMeasured
  const room = isMoving && {
    width: isVertical ? undefined : isOpen ? size.width : 0,
    height: isVertical && !isOpen ? 0 : size?.height,
  }

  if (phase === 'hidden') return null
  return (
    <MotionView
      style={[
        isMoving && styles.clipped,
        containerStyle,
        room,
        {
          opacity: isOpen || phase === 'shown' ? 1 : 0,
          transitionProperty: ['opacity', 'width', 'height'],
          transitionDuration: duration,
          transitionTimingFunction: 'ease-out',
        },
      ]}
    >
      <View
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={isMoving && (isVertical ? styles.movingVertically : styles.movingHorizontally)}
      >
        {shownChildren.current}
      </View>
    </MotionView>
  )
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  movingVertically: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  movingHorizontally: { position: 'absolute', left: 0, top: 0 },
})
