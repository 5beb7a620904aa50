/*
 * Places three large stars partly beyond the edges of a centred column and lets each unfold once
 * after its own delay. With reduced motion the animation style is left out, so the stars are there
 * at full size from the start.
 */
import { ColorPrimitive } from '@core/DesignSystem/Tokens/ColorPrimitive'
import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import type { Motion } from '../Art/motions'

type Place = Pick<ViewStyle, 'left' | 'right' | 'top' | 'bottom' | 'marginTop'>

/**
 * The delay is also the React key, so no two stars may share one. The lower right star opens
 * first, and the upper right one is done last, at 2000 + 1500 = 3500 ms.
 */
const STARS: { size: number; delay: number; place: Place }[] = [
  { size: 280, delay: 1750, place: { left: -79, top: '50%', marginTop: -24 } },
  { size: 288, delay: 1500, place: { right: -131, bottom: 51 } },
  { size: 260, delay: 2000, place: { right: -122, top: 178 } },
]

/**
 * The fill mode keeps a star at scale 0 while it waits; without it, the star would show at full
 * size until its delay had passed.
 */
const unfold = (delay: number): Motion => ({
  animationName: {
    from: { transform: [{ scale: 0 }, { rotate: '-45deg' }] },
    to: { transform: [{ scale: 1 }, { rotate: '0deg' }] },
  },
  animationDuration: 1500,
  animationDelay: delay,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
})

/** Stars that open one after another at the edges of the column. */
export function Stars() {
  const isMotionReduced = useReducedMotion()
  return (
    <View style={styles.band}>
      {STARS.map(({ size, delay, place }) => (
        <MotionView key={delay} style={[styles.star, place, !isMotionReduced && unfold(delay)]}>
          <Svg width={size} height={size} viewBox="0 0 100 100">
            <Path
              d="M50 12l11.5 25 27 3.2-20 18.5 5.4 26.8L50 72 26.1 85.5l5.4-26.8-20-18.5 27-3.2z"
              fill={ColorPrimitive.Orange230}
              stroke={ColorPrimitive.Orange230}
              strokeWidth={12}
              strokeLinejoin="round"
            />
          </Svg>
        </MotionView>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  band: { width: '100%', maxWidth: 800, height: '100%', alignSelf: 'center' },
  star: { position: 'absolute' },
})
