import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Path } from 'react-native-svg'

export function HourglassImage() {
  const { system, colors } = useTheme().colors
  return (
    <Svg width={22} height={22} viewBox="0 0 22 22" fill="none" strokeLinecap="round" strokeLinejoin="round">
      <Path
        d="M7 17c0-2 2-3.5 4-4.5 2 1 4 2.5 4 4.5v1.5H7V17ZM8 7h6c-.6 1.5-1.7 2.4-3 3-1.3-.6-2.4-1.5-3-3Z"
        fill={colors.orange}
      />
      <Path
        d="M5 2.5h12M5 19.5h12M6.5 2.5v2c0 3 2.5 4.8 4.5 6.5 2-1.7 4.5-3.5 4.5-6.5v-2M6.5 19.5v-2c0-3 2.5-4.8 4.5-6.5 2 1.7 4.5 3.5 4.5 6.5v2"
        stroke={system.primary}
        strokeWidth={1.8}
      />
    </Svg>
  )
}
