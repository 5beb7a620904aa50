/*
 * Builds the hilltop scene in 390 by 470 units: hill at the back, then floating confetti, the
 * swaying flag and the mascot in front. The confetti and the flag are layers of this scene, while
 * the mascot is a scene of its own with its own units, so it is placed and sized in points.
 */
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Circle, Ellipse, Path, Rect } from 'react-native-svg'
import { BrainMascot } from '../Art/BrainMascot'
import { float, sway } from '../Art/motions'
import { Moving, Scene, Shapes } from '../Art/Scene'

const { White, Gray2000, Green300, Green400, Red300 } = ColorPrimitive

/**
 * The colour serves as the React key and must be unique. The position in the list sets the motion:
 * the fifth piece, at place 4, rises 9 points in 900 + 4 * 170 = 1580 ms, so the pieces don't move
 * in step.
 */
const CONFETTI = [
  { x: 67, y: 121, turn: 24, color: ColorPrimitive.Violet400 },
  { x: 127, y: 71, turn: -18, color: ColorPrimitive.Orange300 },
  { x: 200, y: 92, turn: 60, color: ColorPrimitive.Blue600 },
  { x: 253, y: 63, turn: 40, color: ColorPrimitive.Green500 },
  { x: 78, y: 192, turn: -40, color: ColorPrimitive.Orange250 },
  { x: 342, y: 88, turn: 12, color: ColorPrimitive.Violet300 },
  { x: 152, y: 140, turn: 80, color: ColorPrimitive.Red300 },
]

/** The mascot on a hilltop with a flag. */
export function CompletionArt({ width }: { width: number }) {
  // Points per scene unit. At a width of 195 it is 0.5, which makes the mascot 130 points wide and
  // 32.5 from the left.
  const unit = width / 390
  return (
    <Scene units={[390, 470]} width={width}>
      <Shapes>
        <Circle cx={195} cy={230} r={156} fill={White} opacity={0.55} />
        <Path d="M22 420c0-44 70-70 173-70s173 26 173 70c0 26-60 34-173 34S22 446 22 420z" fill={Green300} />
        <Ellipse cx={195} cy={424} rx={150} ry={20} fill={Green400} opacity={0.4} />
      </Shapes>
      {CONFETTI.map(({ x, y, turn, color }, place) => (
        <Moving key={color} motion={float(6 + 3 * (place % 3), 900 + 170 * place)}>
          <Shapes>
            <Rect
              x={x - 7}
              y={y - 11}
              width={14}
              height={22}
              rx={4}
              fill={color}
              transform={`rotate(${turn} ${x} ${y})`}
            />
          </Shapes>
        </Moving>
      ))}
      <Moving motion={sway(5, 700)} origin="76.5% 55%">
        <Shapes>
          <Path d="M299 250V130" stroke={Gray2000} strokeWidth={7} strokeLinecap="round" />
          <Path d="M299 132c20-12 34 10 60-2v46c-26 12-40-10-60 2z" fill={Red300} />
        </Shapes>
      </Moving>
      <BrainMascot
        pose="cheering"
        width={260 * unit}
        style={{ position: 'absolute', left: 65 * unit, top: 170 * unit }}
      />
    </Scene>
  )
}
