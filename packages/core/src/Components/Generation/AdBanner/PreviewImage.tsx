import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Circle, Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'

/** A pile of cards that fill themselves with text, in the theme's colours. */
export function PreviewImage({ width, height }: { width: number; height: number }) {
  const { system, elements, gradient } = useTheme().colors
  const card = { x: 22, width: 84, height: 112, rx: 12 }
  return (
    <Svg width={width} height={height} viewBox="0 0 127 216" aria-hidden>
      <Defs>
        <LinearGradient id="ai_rim" x1="0" y1="0" x2="1" y2="1">
          {gradient.ai.map((color, index) => (
            <Stop key={color} offset={index / (gradient.ai.length - 1)} stopColor={color} />
          ))}
        </LinearGradient>
      </Defs>
      <Rect {...card} y={20} fill={elements.outline} opacity={0.6} transform="rotate(-9 64 120)" />
      <Rect {...card} y={34} fill={system.surface} stroke="url(#ai_rim)" strokeWidth={3} />
      <Path
        d="M36 60h44M36 78h56M36 92h56M36 106h34"
        stroke={elements.outline}
        strokeWidth={6}
        strokeLinecap="round"
      />
      <Path
        d="M104 10c2 12 6 16 18 18-12 2-16 6-18 18-2-12-6-16-18-18 12-2 16-6 18-18Z"
        fill="url(#ai_rim)"
      />
      <Circle cx={14} cy={160} r={5} fill={system.primary} />
      <Rect {...card} y={160} height={44} fill={system.surface} stroke={elements.outline} strokeWidth={1.5} />
      <Path d="M36 182h40" stroke={system.primary} strokeWidth={6} strokeLinecap="round" />
    </Svg>
  )
}
