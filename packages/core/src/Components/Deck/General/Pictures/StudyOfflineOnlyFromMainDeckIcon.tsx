import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

/** A deck inside another one that is downloaded. */
export function StudyOfflineOnlyFromMainDeckIcon() {
  const { system } = useTheme().colors
  return (
    <Svg
      width={111}
      height={90}
      viewBox="0 0 111 90"
      fill="none"
      strokeWidth={3}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <Path
        d="M16 20c0-5 3-8 8-8h14l8 8h36c5 0 8 3 8 8M16 20v46c0 5 3 8 8 8h34"
        stroke={system.onSurfaceDisabled}
      />
      <Rect x={32} y={36} width={44} height={26} rx={6} stroke={system.onSurfaceDisabled} />
      <Circle cx={84} cy={62} r={17} stroke={system.success} />
      <Path d="M84 54v15M77.5 63l6.5 6.5 6.5-6.5" stroke={system.success} />
    </Svg>
  )
}
