import { MotionView } from '@core/Platform/MotionView'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { createContext, type ReactNode, useContext } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg from 'react-native-svg'
import type { Motion } from './motions'

const ViewBox = createContext('')

type SceneProps = {
  children: ReactNode
  /** The units in which the scene is drawn. */
  units: readonly [width: number, height: number]
  /** The width on screen, in points. The height follows from it. */
  width: number
  style?: StyleProp<ViewStyle>
}

/** A drawing with animated parts. Screen readers skip it, since the text beside it says the same. */
export function Scene({ children, units: [unitsWide, unitsHigh], width, style }: SceneProps) {
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={[{ width, height: (width * unitsHigh) / unitsWide }, style]}
    >
      <ViewBox value={`0 0 ${unitsWide} ${unitsHigh}`}>{children}</ViewBox>
    </View>
  )
}

/** Shapes that move together, in the scene's units. */
export function Shapes({ children }: { children: ReactNode }) {
  return (
    <Svg width="100%" height="100%" viewBox={useContext(ViewBox)} style={[StyleSheet.absoluteFill]}>
      {children}
    </Svg>
  )
}

type MovingProps = {
  children: ReactNode
  motion: Motion
  /** The fixed point of a turning or growing part, in percent of the scene. */
  origin?: `${number}% ${number}%`
}

/** An animated layer of the scene. It stands still when the user prefers reduced motion. */
export function Moving({ children, motion, origin = '50% 50%' }: MovingProps) {
  const isMotionReduced = useReducedMotion()
  return (
    <MotionView style={[StyleSheet.absoluteFill, { transformOrigin: origin }, !isMotionReduced && motion]}>
      {children}
    </MotionView>
  )
}
