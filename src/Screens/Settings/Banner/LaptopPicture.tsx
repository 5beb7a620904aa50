import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import Svg, { Path, Rect } from 'react-native-svg'

/** A laptop with a card on its screen. */
export function LaptopPicture() {
  const { system, elements, colors } = useTheme().colors
  return (
    <Svg width={96} height={68} viewBox="0 0 96 68" aria-hidden>
      <Rect
        x={13}
        y={3}
        width={70}
        height={50}
        rx={6}
        fill={system.surface}
        stroke={system.onSurface}
        strokeWidth={3}
      />
      <Rect x={28} y={13} width={40} height={30} rx={5} fill={colors.blue} />
      <Path d="M36 24h24M36 32h14" stroke={system.surface} strokeWidth={4} strokeLinecap="round" />
      <Path
        d="M3 56h90c0 5-3 9-8 9H11c-5 0-8-4-8-9z"
        fill={elements.outline}
        stroke={system.onSurface}
        strokeWidth={3}
        strokeLinejoin="round"
      />
    </Svg>
  )
}
