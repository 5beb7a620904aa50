import { makeIcon } from '@core/DesignSystem/Icons/makeIcon'
import Svg, { Path } from 'react-native-svg'

/** From the grade to its time. */
export const ArrowIcon = makeIcon(({ width, height, color }) => (
  <Svg width={width} height={height} viewBox="0 0 48 48" fill="none">
    <Path
      d="M4 32C12 14 26 10 41 18M33 10l9 8.5L31 23"
      stroke={color}
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
))
