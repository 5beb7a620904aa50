/*
 * Draws a four-week calendar on which the review days pop in one after another, followed by the
 * exam day. The white day cells are a still layer underneath, so a day looks empty until its mark
 * appears. Each mark is a layer as large as the scene, and getPlace and getOrigin keep its
 * position and its growing point on the same cell.
 */
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { G, Path, Rect } from 'react-native-svg'
import { popIn } from '../Art/motions'
import { Moving, Scene, Shapes } from '../Art/Scene'

const { White, Gray2000, Blue100, Red300, Orange300 } = ColorPrimitive

/**
 * The top left corner of a day's cell, counted from 0 in rows of seven. Day 8 is in column 1 of
 * row 1, at x = 41 + 38 = 79 and y = 118 + 44 = 162.
 */
const getPlace = (day: number) => ({ x: 41 + (day % 7) * 38, y: 118 + Math.floor(day / 7) * 44 })
/**
 * The centre of the 32 by 36 cell in percent of the scene, about 27.8% and 52.6% for day 8.
 * Without it a mark would grow out of the middle of the whole calendar and slide to its cell.
 */
const getOrigin = (day: number) => {
  const { x, y } = getPlace(day)
  return `${(100 * (x + 16)) / 342}% ${(100 * (y + 18)) / 342}%` as const
}

const DAYS = Array.from({ length: 28 }, (_, day) => day)
/** The days of review, with growing gaps. The colours show how well the card is known. */
const REVIEWS = [
  { day: 1, color: ColorPrimitive.Blue250 },
  { day: 2, color: ColorPrimitive.Blue300 },
  { day: 4, color: ColorPrimitive.Blue400 },
  { day: 8, color: ColorPrimitive.Blue500 },
  { day: 15, color: ColorPrimitive.Blue600 },
]
/**
 * Counted from 0 like the other days, so it lies in the last row.
 */
const EXAM_DAY = 26

function Review({ day, color }: { day: number; color: string }) {
  const { x, y } = getPlace(day)
  return (
    <Shapes>
      <Rect x={x} y={y} width={32} height={36} rx={9} fill={color} />
      <Path
        d={`M${x + 10} ${y + 18}l4.5 4.5 8-9`}
        fill="none"
        stroke={White}
        strokeWidth={3.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Shapes>
  )
}

/**
 * Reaches 3 units beyond the cell on each side, which leaves the centre where getOrigin expects
 * it.
 */
function ExamDay() {
  const { x, y } = getPlace(EXAM_DAY)
  return (
    <Shapes>
      <Rect x={x - 3} y={y - 3} width={38} height={42} rx={11} fill={Orange300} />
      <Path
        transform={`translate(${x + 16} ${y + 18}) scale(1.5)`}
        d="M0-7.5l2.2 4.6 5 .7-3.6 3.5.9 5L0 4l-4.5 2.3.9-5-3.6-3.5 5-.7z"
        fill={White}
      />
    </Shapes>
  )
}

/** A month with a few short reviews before the exam. */
export function CalendarArt({ width }: { width: number }) {
  // The reviews start at 900, 1220, 1540, 1860 and 2180 ms and take 420 each. The last is done at
  // 2600, just before the exam day starts at 2700.
  return (
    <Scene units={[342, 342]} width={width}>
      <Shapes>
        <Rect x={25} y={36} width={292} height={272} rx={26} fill={Blue100} />
        <Path d="M25 98V62a26 26 0 0 1 26-26h240a26 26 0 0 1 26 26v36z" fill={Red300} />
        <Rect x={121} y={64} width={100} height={13} rx={6.5} fill={White} opacity={0.8} />
        <G fill={Gray2000}>
          <Rect x={94} y={22} width={9} height={32} rx={4.5} />
          <Rect x={239} y={22} width={9} height={32} rx={4.5} />
        </G>
        {DAYS.map(day => (
          <Rect key={day} {...getPlace(day)} width={32} height={36} rx={9} fill={White} />
        ))}
      </Shapes>
      {REVIEWS.map(({ day, color }, place) => (
        <Moving key={day} motion={popIn(900 + 320 * place)} origin={getOrigin(day)}>
          <Review day={day} color={color} />
        </Moving>
      ))}
      <Moving motion={popIn(2700)} origin={getOrigin(EXAM_DAY)}>
        <ExamDay />
      </Moving>
    </Scene>
  )
}
