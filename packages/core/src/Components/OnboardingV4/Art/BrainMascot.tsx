/*
 * Draws the mascot on a 200 by 180 canvas as a stack of layers, later ones covering earlier ones.
 * The shadow and legs stand still, while arms, body and face sit inside one breathing layer, with
 * the eyes blinking in a nested one. The pose picks the arm paths, and waving also puts the right
 * arm in a swaying layer of its own. The turning points follow the drawing: 78% and 58% give (156,
 * 104.4), the shoulder where the waving arm starts.
 */
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import type { StyleProp, ViewStyle } from 'react-native'
import { Circle, Ellipse, G, Path } from 'react-native-svg'
import { blink, breathe, sway } from './motions'
import { Moving, Scene, Shapes } from './Scene'

const { Red250: SKIN, Gray2000: INK, White, Blue900 } = ColorPrimitive
/**
 * Also fills the two ovals below the eyes, at 0.7 opacity.
 */
const FOLD = '#FF8E9E'

/**
 * Mirrored about x = 100, so a change on one side needs its twin on the other. The arms start
 * inside this shape and are drawn before it, which hides their shoulder ends.
 */
const OUTLINE =
  'M100 44c8-12 30-14 38-2 14-2 24 10 20 22 12 6 14 22 5 31 5 14-4 28-18 30-5 14-24 18-35 9-3 3-17 3-20 0-11 9-30 5-35-9-14-2-23-16-18-30-9-9-7-25 5-31-4-12 6-24 20-22 8-12 30-10 38 2z'
const FOLDS =
  'M100 44v16M62 42q12 0 14 12M138 42q-12 0-14 12M44 66q8-6 18 0M156 66q-8-6-18 0M38 96q10 2 12 12M162 96q-10 2-12 12'

/** Both arms, from shoulder to hand. */
const ARMS = {
  waving: ['M44 104q-16 2-20 18', 'M156 104q16-4 18-26'],
  lifting: ['M42 84q-24-22-8-58l10 0', 'M158 84q24-22 8-58l-10 0'],
  cheering: ['M42 92q-18-6-22-32', 'M158 92q18-6 22-32'],
}

type Props = { width: number; pose: keyof typeof ARMS; style?: StyleProp<ViewStyle> }

/** The mascot of the onboarding. */
export function BrainMascot({ width, pose, style }: Props) {
  // Taken by position, so each entry of ARMS has to list the left arm first.
  const [leftArm, rightArm] = ARMS[pose]
  // The mouth spreads this too, then sets its own strokeWidth after the spread so that 4.5 wins
  // over 5.
  const limb = { stroke: INK, strokeWidth: 5, strokeLinecap: 'round', strokeLinejoin: 'round' } as const
  return (
    <Scene units={[200, 180]} width={width} style={style}>
      <Shapes>
        <Ellipse cx={100} cy={168} rx={46} ry={6} fill={Blue900} opacity={0.1} />
        <Path {...limb} fill="none" d="M86 136v29h-7M114 136v29h7" />
      </Shapes>
      <Moving motion={breathe(900)} origin="50% 92%">
        <Shapes>
          <Path {...limb} fill="none" d={leftArm} />
          {pose !== 'waving' && <Path {...limb} fill="none" d={rightArm} />}
        </Shapes>
        {pose === 'waving' && (
          <Moving motion={sway(9, 380)} origin="78% 58%">
            <Shapes>
              <Path {...limb} fill="none" d={rightArm} />
            </Shapes>
          </Moving>
        )}
        <Shapes>
          <Path d={OUTLINE} fill={SKIN} />
          <Path d={FOLDS} fill="none" stroke={FOLD} strokeWidth={5} strokeLinecap="round" />
          <G fill={FOLD} opacity={0.7}>
            <Ellipse cx={66} cy={104} rx={7} ry={4.5} />
            <Ellipse cx={134} cy={104} rx={7} ry={4.5} />
          </G>
          <Path {...limb} fill="none" strokeWidth={4.5} d="M91 103q9 9 18 0" />
        </Shapes>
        <Moving motion={blink} origin="50% 51%">
          <Shapes>
            <G fill={INK}>
              <Circle cx={80} cy={92} r={6.5} />
              <Circle cx={120} cy={92} r={6.5} />
            </G>
            <G fill={White}>
              <Circle cx={82.4} cy={89.6} r={2.2} />
              <Circle cx={122.4} cy={89.6} r={2.2} />
            </G>
          </Shapes>
        </Moving>
      </Moving>
    </Scene>
  )
}
