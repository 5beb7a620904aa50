import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

/** A pile of cards with a tick on it. */
export function AllDoneIcon() {
  const { system, colors, surface, elements } = useTheme().colors
  return (
    <Svg width={112} height={84} viewBox="0 0 112 84" fill="none">
      <Rect
        x={22}
        y={16}
        width={56}
        height={40}
        rx={8}
        transform="rotate(-10 50 36)"
        fill={surface.surface3}
      />
      <Rect
        x={32}
        y={18}
        width={56}
        height={42}
        rx={8}
        transform="rotate(6 60 39)"
        fill={system.backgroundPrimaryLight}
      />
      <Rect
        x={28}
        y={22}
        width={56}
        height={42}
        rx={8}
        fill={system.surface}
        stroke={elements.outline}
        strokeWidth={2}
      />
      <Path d="M38 36h24M38 46h14" stroke={system.onSurfaceDisabled} strokeWidth={4} strokeLinecap="round" />
      <Circle cx={82} cy={60} r={15} fill={colors.green} stroke={system.surface} strokeWidth={4} />
      <Path
        d="m75.5 60.5 4.5 4.5 8.5-9"
        stroke={system.surface}
        strokeWidth={3.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Path
        d="M98 18v8M94 22h8M14 54v6M11 57h6"
        stroke={colors.orange}
        strokeWidth={2.5}
        strokeLinecap="round"
      />
    </Svg>
  )
}
