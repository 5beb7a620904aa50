import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

/** A line of writing: words of these widths, with gaps between them. */
function drawLine(x: number, y: number, words: readonly number[]) {
  let left = x
  return words
    .map(width => {
      const word = `M${left} ${y}h${width}`
      left += width + 16
      return word
    })
    .join('')
}

/** Text is selected, the speech tool is tapped, and what was selected carries the mark of speech. */
export function TTSTutorialSvg() {
  const { system, text, elements } = useTheme().colors
  const line = { stroke: text.primary, strokeWidth: 9, strokeLinecap: 'round' } as const
  const accent = { stroke: system.primary, strokeWidth: 2.5, strokeLinecap: 'round' } as const
  const speaker = 'M-7-3h4l5-5V8l-5-5h-4ZM6-4.5a6 6 0 0 1 0 9M9.5-8a11 11 0 0 1 0 16'
  return (
    <Svg
      width="100%"
      height="100%"
      viewBox="0 0 343 212"
      preserveAspectRatio="xMidYMid meet"
      fill="none"
      strokeLinejoin="round"
    >
      <Rect width={343} height={212} rx={16} fill={system.backgroundPrimaryLight} />

      <Rect x={213} y={26} width={98} height={28} fill={system.primary} opacity={0.25} />
      <Path d={drawLine(28, 40, [42, 68, 32])} {...line} />
      <Path d={drawLine(222, 40, [30, 34])} {...line} />
      <Path d="M213 26v28M311 26v28" {...accent} />
      <Circle cx={213} cy={22} r={5} fill={system.primary} />
      <Circle cx={311} cy={58} r={5} fill={system.primary} />

      <Path d="M262 62c4 24-14 40-44 44m8-8-9 8 10 6" {...accent} />
      <Rect x={75} y={84} width={132} height={48} rx={14} fill={system.surface} />
      <Path
        d="M92 101v14M92 101h6a3.500 3.500 0 0 1 0 7h-6h7a3.500 3.500 0 0 1 0 7h-7M128 101l-5 14"
        stroke={system.onSurfaceSecondary}
        strokeWidth={2.5}
        strokeLinecap="round"
      />
      <Rect x={148} y={90} width={44} height={36} rx={10} fill={system.primary} />
      <Path
        d={speaker}
        transform="translate(169 108)"
        stroke={system.onPrimary}
        strokeWidth={2}
        strokeLinecap="round"
      />

      <Rect x={204} y={168} width={123} height={28} rx={4} fill={elements.clozeBg} />
      <Rect x={204} y={168} width={26} height={28} rx={4} fill={system.primary} />
      <Path
        d={speaker}
        transform="translate(216 182) scale(0.7)"
        stroke={system.onPrimary}
        strokeWidth={2.5}
        strokeLinecap="round"
      />
      <Path d="M204 196h123" {...accent} />
      <Path d={drawLine(28, 182, [42, 68, 18])} {...line} />
      <Path d={drawLine(242, 182, [30, 28])} {...line} />
    </Svg>
  )
}
