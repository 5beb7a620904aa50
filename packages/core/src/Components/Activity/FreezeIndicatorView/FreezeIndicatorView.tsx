import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import Svg, { Circle, G, Path } from 'react-native-svg'

const SIZES = { small: 24, medium: 38, large: 64 }
const ARMS = [0, 60, 120, 180, 240, 300]

type Props = {
  /** Whether the freeze is charged, or was used. */
  type: 'filled' | 'empty'
  size: keyof typeof SIZES
  style?: StyleProp<ViewStyle>
}

/** A snow crystal. Its middle is left free: the calendar writes the day there. */
export function FreezeIndicatorView({ type, size, style }: Props) {
  const { colors, highlight, surface, system } = useTheme().colors
  const [ground, line] =
    type === 'filled' ? [highlight.blue, colors.blue] : [surface.surface3, system.onSurfaceDisabled]
  return (
    <View style={style} aria-hidden>
      <Svg width={SIZES[size]} height={SIZES[size]} viewBox="0 0 64 64" fill="none">
        <Circle cx={32} cy={32} r={32} fill={ground} />
        <G stroke={line} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
          <Path d="M32 13l16.5 9.5v19L32 51l-16.5-9.5v-19Z" fill={system.surface} />
          {ARMS.map(angle => (
            <Path key={angle} d="M32 13V4m-5 1.5 5 4 5-4" transform={`rotate(${angle} 32 32)`} />
          ))}
        </G>
      </Svg>
    </View>
  )
}
