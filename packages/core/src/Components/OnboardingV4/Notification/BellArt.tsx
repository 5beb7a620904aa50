import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import type { StyleProp, ViewStyle } from 'react-native'
import { Circle, Path } from 'react-native-svg'
import type { Motion } from '../Art/motions'
import { Moving, Scene, Shapes } from '../Art/Scene'

const { White, Orange250, Orange300, Orange400, Orange500 } = ColorPrimitive

/** Milliseconds that the bell rings. */
export const BELL_DURATION = 1800

const turnTo = (degrees: number) => ({ transform: [{ rotate: `${degrees}deg` }] })
const ring = (degrees: number): Motion => ({
  animationName: {
    '0%': turnTo(0),
    '15%': turnTo(degrees),
    '35%': turnTo(-0.8 * degrees),
    '55%': turnTo(0.5 * degrees),
    '75%': turnTo(-0.25 * degrees),
    '100%': turnTo(0),
  },
  animationDuration: BELL_DURATION,
  animationTimingFunction: 'ease-in-out',
})

export function BellArt({ width, style }: { width: number; style?: StyleProp<ViewStyle> }) {
  return (
    <Scene units={[512, 512]} width={width} style={style}>
      <Shapes>
        <Circle cx={256} cy={250} r={190} fill={White} opacity={0.35} />
        <Circle cx={256} cy={250} r={140} fill={White} opacity={0.45} />
      </Shapes>
      <Moving motion={ring(16)} origin="50% 27%">
        <Moving motion={ring(-10)} origin="50% 30%">
          <Shapes>
            <Circle cx={256} cy={342} r={30} fill={Orange500} />
          </Shapes>
        </Moving>
        <Shapes>
          <Path
            d="M256 128a14 14 0 0 1 14 14v10c46 7 74 44 74 92v42c0 16 6 26 16 36a18 18 0 0 1-13 30H165a18 18 0 0 1-13-30c10-10 16-20 16-36v-42c0-48 28-85 74-92v-10a14 14 0 0 1 14-14z"
            fill={Orange300}
          />
          <Path
            d="M206 196c-16 14-22 32-22 54v34"
            fill="none"
            stroke={Orange250}
            strokeWidth={14}
            strokeLinecap="round"
          />
          <Path d="M152 322c-8 8-5 30 13 30h182c18 0 21-22 13-30z" fill={Orange400} />
        </Shapes>
      </Moving>
    </Scene>
  )
}
