import Svg, { Circle, G, Path } from 'react-native-svg'
import { type DrawingProps, makeIcon } from './makeIcon'

const SKIN = '#FFC93C'
const SHADE = '#E59A1C'
const SLEEVE = '#4C7DF0'

const OKAY_FINGERS = 'M13.6 14 11.9 4.6M16.3 13.6l.1-10M18.6 14.4l1.8-8.2'
const OKAY_PALM = 'M10.6 13.4c2.6-1.6 5.8-1.6 8.7.2.9 3-.2 6.8-2.6 8.6h-4.9c-1.4-1.1-2.6-2.9-3.4-4.6z'

/** The OK hand. */
function OkayHand({ width = 24, height = 24 }: DrawingProps) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox="0 0 24 24"
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <G stroke={SHADE}>
        <Path d={OKAY_FINGERS} strokeWidth={3.4} />
        <Path d={OKAY_PALM} strokeWidth={1} />
      </G>
      <Path d={OKAY_FINGERS} stroke={SKIN} strokeWidth={2.3} />
      <Path d={OKAY_PALM} fill={SKIN} />
      <Circle cx={7.6} cy={13.2} r={3.5} stroke={SHADE} strokeWidth={3.4} />
      <Circle cx={7.6} cy={13.2} r={3.5} stroke={SKIN} strokeWidth={2.3} />
    </Svg>
  )
}

const PRAYING_HAND = 'M12 2.6c-1.1 0-1.7.8-1.9 1.8l-1.5 7.2-3 3.9 3.5 5.2 2.9-2.6z'
const SLEEVE_CUFF = 'm5 15 4.6 6-1.9 1.6c-.5.4-1.1.4-1.5-.1l-3.4-4.4c-.4-.5-.3-1.1.1-1.5z'

function PrayingHands({ width = 24, height = 24 }: DrawingProps) {
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24" strokeLinejoin="round">
      {['', 'translate(24 0) scale(-1 1)'].map(transform => (
        <G key={transform} transform={transform}>
          <Path d={PRAYING_HAND} fill={SKIN} stroke={SHADE} strokeWidth={0.8} />
          <Path d={SLEEVE_CUFF} fill={SLEEVE} />
        </G>
      ))}
    </Svg>
  )
}

export const OkayIcon = makeIcon(OkayHand)
export const PrayIcon = makeIcon(PrayingHands)
