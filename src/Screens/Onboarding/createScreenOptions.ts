import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack'
import { Animated } from 'react-native'

const NONE = new Animated.Value(0)

/** The next step pushes the last one out of the window, and its background with it. */
const slideByWindow: StackCardStyleInterpolator = ({ current, next, inverted, layouts: { screen } }) => {
  const place = Animated.add(
    current.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolate: 'clamp' }),
    next
      ? next.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolate: 'clamp' })
      : NONE,
  )
  // The steps overlap by a point: else the page behind them shows as a line between the two.
  const way = screen.width - 1
  const offset = place.interpolate({
    inputRange: [0, 1, 2],
    outputRange: [way, 0, -way],
    extrapolate: 'clamp',
  })
  return { cardStyle: { transform: [{ translateX: Animated.multiply(offset, inverted) }] } }
}

export const createScreenOptions = (
  cardStyle: StackNavigationOptions['cardStyle'],
  isMotionReduced: boolean,
): StackNavigationOptions => ({
  headerShown: false,
  headerStatusBarHeight: 30,
  cardShadowEnabled: false,
  cardStyle,
  cardStyleInterpolator: slideByWindow,
  // Browsers have no transitions unless they are asked for.
  animation: isMotionReduced ? 'none' : 'default',
})
