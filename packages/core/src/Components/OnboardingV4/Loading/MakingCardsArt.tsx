import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { G, Path, Rect } from 'react-native-svg'
import { popIn, sway } from '../Art/motions'
import { Moving, Scene, Shapes } from '../Art/Scene'

const { White, Blue200, Violet200, Violet300, Orange200, Orange250 } = ColorPrimitive

/** From back to front. */
const CARDS = [
  { color: Violet300, lineColor: Violet200, y: 44, turn: -22, delay: 100 },
  { color: Orange250, lineColor: Orange200, y: 44, turn: 22, delay: 400 },
  { color: White, lineColor: Blue200, y: 34, turn: 0, delay: 700 },
]

/** Cards that appear one after another. */
export function MakingCardsArt({ width }: { width: number }) {
  return (
    <Scene units={[342, 268]} width={width}>
      {CARDS.map(({ color, lineColor, y, turn, delay }) => (
        <Moving key={delay} motion={popIn(delay)} origin="50% 70%">
          <Shapes>
            <G transform={`rotate(${turn} 171 ${y + 150})`}>
              <Rect x={111} y={y} width={120} height={150} rx={18} fill={color} />
              <Rect x={129} y={y + 22} width={84} height={10} rx={5} fill={lineColor} />
              <Rect x={129} y={y + 42} width={56} height={10} rx={5} fill={lineColor} />
            </G>
          </Shapes>
        </Moving>
      ))}
      <Moving motion={sway(6, 700)} origin="50% 20%">
        <Shapes>
          <G fill={White}>
            <Path d="M40 70l4 10 10 4-10 4-4 10-4-10-10-4 10-4z" />
            <Path d="M300 40l5 12 12 5-12 5-5 12-5-12-12-5 12-5z" />
          </G>
        </Shapes>
      </Moving>
    </Scene>
  )
}
