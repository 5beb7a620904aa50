import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { StyleSheet, useWindowDimensions } from 'react-native'
import Svg, { Path } from 'react-native-svg'

const WIDTH = 1856
const HEIGHT = 574

const RIBBONS = {
  /** Starts left of the window's middle and ends at its right edge. */
  rising: {
    path: 'M70 470c150 40 190-150 340-170s130 180 290 150 150-330 360-300 200 260 420 190 210-230 420-240',
    place: (width: number, height: number) => ({ left: width / 2 - 299, top: (height - HEIGHT + 100) / 2 }),
  },
  /** Starts at the left edge and ends before the right one. */
  falling: {
    path: 'M-40 120c220-60 260 170 480 150s230-210 430-190 190 300 400 300 180-280 330-270 110 190 190 210',
    place: () => ({ right: -72, top: 308 }),
  },
}

/** A broad line behind the content. */
export function Ribbon({ type }: { type: keyof typeof RIBBONS }) {
  const { width, height } = useWindowDimensions()
  const { path, place } = RIBBONS[type]
  return (
    <Svg
      width={WIDTH}
      height={HEIGHT}
      viewBox={`0 0 ${WIDTH} ${HEIGHT}`}
      style={[styles.ribbon, place(width, height)]}
    >
      <Path
        d={path}
        fill="none"
        stroke={ColorPrimitive.White}
        strokeOpacity={0.4}
        strokeWidth={72}
        strokeLinecap="round"
      />
    </Svg>
  )
}

const styles = StyleSheet.create({ ribbon: { position: 'absolute' } })
