import type { StackCardStyleInterpolator, StackNavigationOptions } from '@react-navigation/stack'
import { Animated } from 'react-native'

const NONE = new Animated.Value(0)

/** The next step pushes the last one out of the window, together with its background. */
const slideByWindow: StackCardStyleInterpolator = ({ current, next, inverted, layouts: { screen } }) => {
  const place = Animated.add(
    current.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolate: 'clamp' }),
    next
      ? next.progress.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolate: 'clamp' })
      : NONE,
  )
  // The steps overlap by one point: otherwise a line of the page behind would be visible.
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
  // Browsers have no transitions by default.
  animation: isMotionReduced ? 'none' : 'default',
})
