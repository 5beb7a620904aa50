import { type ReactNode, useState } from 'react'
import { StyleSheet } from 'react-native'
import Swipeable from 'react-native-gesture-handler/ReanimatedSwipeable'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import type { SwipeableRow as Contract } from './types'

type PanelProps = { dragX: SharedValue<number>; width: number; children: ReactNode }

/** Slides in with the row and stays at the right edge. */
function Panel({ dragX, width, children }: PanelProps) {
  const style = useAnimatedStyle(() => ({
    transform: [{ translateX: Math.min(0, dragX.get()) + width }],
  }))
  return <Animated.View style={[styles.panel, { width }, style]}>{children}</Animated.View>
}

export const SwipeableRow: Contract = ({ children, actionsWidth, renderActions }) => {
  const [isInUse, setIsInUse] = useState(false)
  const use = () => setIsInUse(true)
  return (
    <Swipeable
      friction={1}
      overshootFriction={2}
      onSwipeableOpenStartDrag={use}
      onSwipeableWillOpen={use}
      onSwipeableClose={() => setIsInUse(false)}
      renderRightActions={(_, dragX, { close }) => (
        <Panel dragX={dragX} width={actionsWidth}>
          {isInUse && renderActions(close)}
        </Panel>
      )}
    >
      {children}
    </Swipeable>
  )
}

const styles = StyleSheet.create({ panel: { flexDirection: 'row' } })
