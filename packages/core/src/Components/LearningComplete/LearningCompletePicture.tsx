import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

/** A pile of cards, all of them done. */
export function LearningCompletePicture() {
  const { system, colors, highlight, elements } = useTheme().colors
  const card = { x: 64, y: 18, width: 72, height: 88, rx: 12 }
  return (
    <Svg width={200} height={120} viewBox="0 0 200 120" aria-hidden>
      <Rect {...card} fill={highlight.green} transform="rotate(-14 100 110)" />
      <Rect {...card} fill={highlight.blue} transform="rotate(12 100 110)" />
      <Rect {...card} fill={system.surface} stroke={elements.outline} strokeWidth={1.5} />
      <Circle cx={100} cy={62} r={22} fill={colors.green} />
      <Path
        d="m90 62 7.5 7.5L111 55"
        fill="none"
        stroke={system.surface}
        strokeWidth={5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Circle cx={24} cy={48} r={4} fill={colors.orange} />
      <Circle cx={40} cy={22} r={3} fill={colors.violet} />
      <Circle cx={176} cy={38} r={5} fill={colors.blue} />
      <Circle cx={168} cy={84} r={3} fill={colors.red} />
    </Svg>
  )
}
