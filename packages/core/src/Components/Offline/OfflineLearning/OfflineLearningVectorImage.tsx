import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, G, Path, Rect } from 'react-native-svg'

/** Cards that travel by plane and train. */
export function OfflineLearningVectorImage() {
  const { system } = useTheme().colors
  return (
    <Svg
      width={190}
      height={90}
      viewBox="0 0 190 90"
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <G stroke={system.onSurfaceDisabled} strokeWidth={2.5}>
        {/* The plane and its path. */}
        <Path d="M4 44C16 41 24 36 31 30" strokeDasharray="1 6" />
        <Path d="m37 27 22-14c3-2 7-1 8 1s0 5-3 7L42 35l-9 1-4-5 8-4ZM49 19 38 13l-4 2 8 9M54 28l-2 13-4 2-2-12" />
        {/* The cards. */}
        <Path d="M76 28v-4c0-3 2-5 5-5h32c3 0 5 2 5 5v4M80 14c0-3 2-5 5-5h24c3 0 5 2 5 5" />
        <Rect x={72} y={28} width={50} height={40} rx={7} />
        <Path d="M82 41h22M82 50h13" />
        {/* The train and its track. */}
        <Path d="M138 66V42c0-7 5-11 12-11h12c7 0 12 4 12 11v24c0 4-3 7-7 7h-22c-4 0-7-3-7-7ZM138 53h36M156 31v22M147 73l-5 8M165 73l5 8" />
        <Path d="M147 63h.1M165 63h.1" strokeWidth={4} />
        <Path d="M132 86h48" strokeDasharray="1 6" />
      </G>
      <Circle cx={120} cy={68} r={13} fill={system.surface} stroke={system.success} strokeWidth={2.5} />
      <Path d="M120 62v12M115 69.5l5 5 5-5" stroke={system.success} strokeWidth={2.5} />
    </Svg>
  )
}
