import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import type { ReactNode } from 'react'
import Svg, { Circle, G, Path, Rect } from 'react-native-svg'

const HEIGHT_RATIO = 0.86

type DeckProps = { x: number; y: number; width: number; color: string; children?: ReactNode }

function Deck({ x, y, width, color }: DeckProps) {
  const { system, elements } = useTheme().colors
  return (
    <G transform={`translate(${x} ${y})`}>
      <Rect
        width={width}
        height={38}
        rx={12}
        fill={system.surface}
        stroke={elements.outline}
        strokeWidth={1.5}
      />
      <Rect x={10} y={9} width={20} height={20} rx={6} fill={color} />
      <Path d={`M40 19h${width - 62}`} stroke={elements.outline} strokeWidth={6} strokeLinecap="round" />
    </G>
  )
}

/** Separate decks, nested decks, and a deck that is being moved into another. */
export function NestedDecksPicture({ slide, width }: { slide: number; width: number }) {
  const { colors, highlight, system } = useTheme().colors
  return (
    <Svg width={width} height={width * HEIGHT_RATIO} viewBox="0 0 220 190" aria-hidden>
      <Circle cx={110} cy={95} r={92} fill={highlight.blue} />
      {slide === 0 && (
        <>
          <Deck x={24} y={28} width={130} color={colors.orange} />
          <Deck x={66} y={76} width={130} color={colors.violet} />
          <Deck x={36} y={124} width={130} color={colors.green} />
        </>
      )}
      {slide === 1 && (
        <>
          <Path
            d="M44 62v84h24M44 100h24"
            fill="none"
            stroke={system.primary}
            strokeWidth={3}
            strokeLinejoin="round"
          />
          <Deck x={24} y={28} width={160} color={colors.blue} />
          <Deck x={68} y={80} width={130} color={colors.violet} />
          <Deck x={68} y={128} width={130} color={colors.orange} />
        </>
      )}
      {slide === 2 && (
        <>
          <Deck x={24} y={36} width={160} color={colors.blue} />
          <Rect
            x={66}
            y={88}
            width={132}
            height={40}
            rx={12}
            fill="none"
            stroke={system.primary}
            strokeWidth={2}
            strokeDasharray="6 6"
          />
          <G transform="rotate(-6 110 120)">
            <Deck x={48} y={104} width={132} color={colors.orange} />
          </G>
          <Circle cx={150} cy={142} r={13} fill={system.primary} opacity={0.3} />
          <Circle cx={150} cy={142} r={7} fill={system.primary} />
        </>
      )}
    </Svg>
  )
}
