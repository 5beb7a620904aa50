import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

/** A fan of cards, the front one with a plus. */
export function DecksDrawing() {
  const { system, colors, highlight, elements } = useTheme().colors
  const card = { x: 52, y: 20, width: 76, height: 100, rx: 12 }
  return (
    <Svg width={180} height={140} viewBox="0 0 180 140" aria-hidden>
      <Rect {...card} fill={highlight.violet} transform="rotate(-16 90 130)" />
      <Rect {...card} fill={highlight.blue} transform="rotate(14 90 130)" />
      <Rect {...card} fill={system.surface} stroke={elements.outline} strokeWidth={1.5} />
      <Path d="M66 42h34M66 54h22" stroke={elements.outline} strokeWidth={5} strokeLinecap="round" />
      <Circle cx={90} cy={88} r={16} fill={system.primary} />
      <Path d="M90 81v14M83 88h14" stroke={system.onPrimary} strokeWidth={3} strokeLinecap="round" />
      <Circle cx={28} cy={44} r={4} fill={colors.orange} />
      <Circle cx={156} cy={32} r={5} fill={colors.green} />
      <Circle cx={162} cy={104} r={3} fill={colors.violet} />
    </Svg>
  )
}
