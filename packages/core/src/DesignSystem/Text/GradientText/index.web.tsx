import { Text } from '@core/DesignSystem/Text/Text'
import type { GradientText as Contract } from './types'

export const GradientText: Contract = ({ colors, style, ...props }) => {
  const filled: object = {
    color: 'transparent',
    backgroundClip: 'text',
    backgroundImage: `linear-gradient(to top, ${colors.join(', ')})`,
  }
  return <Text {...props} style={[style, filled]} />
}
