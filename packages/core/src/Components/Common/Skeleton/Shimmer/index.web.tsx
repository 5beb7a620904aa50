import { MotionView } from '@core/Platform/MotionView'
import type { Shimmer as Contract } from './types'

/** `LinearGradient` would measure each of the many placeholders on a screen, and render it again. */
export const Shimmer: Contract = ({ colors, style }) => {
  const gradient: object = { backgroundImage: `linear-gradient(to right, ${colors.join(', ')})` }
  return <MotionView style={[style, gradient]} />
}
