import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { MotionView } from '@core/Platform/MotionView'
import { createMotionStyles } from '@core/Platform/MotionView/createMotionStyles'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { View } from 'react-native'
import Svg, { Circle, Path, Rect } from 'react-native-svg'

const SIZE = { width: 212, height: 180 }
const CARD = { width: 84, height: 108 }

/** Cards fly in from all sides and form a deck, in a loop. */
export function ImportNudgeHero() {
  const { system, highlight, elements, colors } = useTheme().colors
  const isStill = useReducedMotion()
  const cards = [
    { fill: highlight.violet, dot: colors.violet, motion: motions.left, left: 44 },
    { fill: highlight.blue, dot: colors.orange, motion: motions.right, left: 84 },
    { fill: system.surface, dot: system.primary, motion: motions.top, left: 64 },
  ]
  return (
    <View style={SIZE} aria-hidden>
      {cards.map(({ fill, dot, motion, left }) => (
        <MotionView key={dot} style={[{ position: 'absolute', top: 40, left }, !isStill && motion]}>
          <Svg {...CARD}>
            <Rect
              x={1}
              y={1}
              width={CARD.width - 2}
              height={CARD.height - 2}
              rx={Radius.M}
              fill={fill}
              stroke={elements.outline}
            />
            <Path d="M16 24h40M16 38h26" stroke={elements.outline} strokeWidth={5} strokeLinecap="round" />
            <Circle cx={CARD.width / 2} cy={74} r={13} fill={dot} />
          </Svg>
        </MotionView>
      ))}
    </View>
  )
}

const settleFrom = (x: number, y: number, turn: number, rest: number) =>
  ({
    animationName: {
      '0%': { opacity: 0, transform: [{ translateX: x }, { translateY: y }, { rotate: `${turn}deg` }] },
      '25%': { opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }, { rotate: `${rest}deg` }] },
      '90%': { opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }, { rotate: `${rest}deg` }] },
      '100%': { opacity: 0, transform: [{ translateX: 0 }, { translateY: 12 }, { rotate: `${rest}deg` }] },
    },
    animationDuration: 4000,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-out',
  }) as const

const motions = createMotionStyles({
  left: settleFrom(-80, 20, -40, -12),
  right: settleFrom(80, 20, 40, 12),
  top: settleFrom(0, -60, 0, 0),
})
