import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { Circle, G, Path, Rect } from 'react-native-svg'
import { BrainMascot } from '../Art/BrainMascot'
import { drift, float, sway } from '../Art/motions'
import { Moving, Scene, Shapes } from '../Art/Scene'

const { White, Blue200, Orange250 } = ColorPrimitive

/** From the mascot's hands up to beyond the top edge. */
const CARDS = [
  { color: ColorPrimitive.Violet400, width: 168, x: 195, turn: 0 },
  { color: ColorPrimitive.Orange250, width: 150, x: 205, turn: -1.2 },
  { color: ColorPrimitive.Blue600, width: 174, x: 189, turn: 0.8 },
  { color: White, width: 156, x: 201, turn: -0.6 },
  { color: ColorPrimitive.Red300, width: 146, x: 182, turn: 1.4 },
  { color: ColorPrimitive.Green300, width: 170, x: 198, turn: -1 },
  { color: ColorPrimitive.Violet300, width: 152, x: 208, turn: 0.6 },
  { color: White, width: 164, x: 192, turn: 1.2 },
  { color: ColorPrimitive.Orange300, width: 148, x: 201, turn: -1.4 },
  { color: ColorPrimitive.Blue300, width: 170, x: 185, turn: 0.8 },
  { color: ColorPrimitive.Violet400, width: 150, x: 203, turn: -1 },
]
const CARD_HEIGHT = 32
const CARD_INTERVAL = 34
const LOWEST_CARD_TOP = 318

function Card({ index }: { index: number }) {
  const card = CARDS[index]
  if (!card) return null
  const { color, width, x, turn } = card
  const left = x - width / 2
  const top = LOWEST_CARD_TOP - index * CARD_INTERVAL
  return (
    <G transform={`rotate(${turn} 195 ${top + CARD_HEIGHT / 2})`}>
      <Rect x={left} y={top} width={width} height={CARD_HEIGHT} rx={10} fill={color} />
      <G fill={color === White ? Blue200 : White} opacity={0.55}>
        <Rect x={left + 14} y={top + 11} width={width * 0.34} height={10} rx={5} />
        <Circle cx={left + width - 20} cy={top + 16} r={5} />
      </G>
    </G>
  )
}

/** Each card carries those above it, so higher cards swing further. */
function Tower({ from = 0 }: { from?: number }) {
  const bottom = LOWEST_CARD_TOP + CARD_HEIGHT - from * CARD_INTERVAL
  return (
    <Moving motion={sway(from ? 0.5 : 0.2, 1700)} origin={`50% ${(100 * bottom) / 548}%`}>
      <Shapes>
        <Card index={from} />
        <Card index={from + 1} />
      </Shapes>
      {from + 2 < CARDS.length && <Tower from={from + 2} />}
    </Moving>
  )
}

/** The clouds and stars around the tower. */
const SKY = [
  {
    motion: drift(8, 5200),
    color: White,
    opacity: 0.5,
    path: 'M20 190a22 22 0 0 1 22-22 30 30 0 0 1 56 6 18 18 0 0 1 4 36H40a20 20 0 0 1-20-20z',
  },
  {
    motion: drift(-10, 6400),
    color: White,
    opacity: 0.5,
    path: 'M296 96a18 18 0 0 1 18-18 26 26 0 0 1 48 5 15 15 0 0 1 3 30H313a17 17 0 0 1-17-17z',
  },
  {
    motion: float(8, 1500),
    color: Orange250,
    path: 'M62 330l5 11 12 2-9 8 2 12-10-6-11 6 2-12-9-8 12-2z',
  },
  {
    motion: float(-6, 1900),
    color: White,
    path: 'M330 270l4 9 10 2-8 7 2 10-8-5-9 5 2-10-8-7 10-2z',
  },
]

/** The mascot with a tower of cards. */
export function StartGraphic({ width }: { width: number }) {
  const unit = width / 390
  return (
    <Scene units={[390, 548]} width={width}>
      {SKY.map(({ motion, color, opacity, path }) => (
        <Moving key={path} motion={motion}>
          <Shapes>
            <Path d={path} fill={color} opacity={opacity} />
          </Shapes>
        </Moving>
      ))}
      <Tower />
      <BrainMascot
        pose="lifting"
        width={280 * unit}
        style={{ position: 'absolute', left: 55 * unit, top: 296 * unit }}
      />
    </Scene>
  )
}
