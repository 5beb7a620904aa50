import { MotionView } from '@core/Platform/MotionView'
import type { MotionStyle } from '@core/Platform/MotionView/types'
import { useReducedMotion } from '@core/Platform/ReducedMotion'
import { createContext, type ReactNode, use, useMemo } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** Values by the milliseconds since the page was shown. */
type Track = Readonly<Record<number, number>>

export type Tracks = {
  opacity?: Track
  x?: Track
  y?: Track
  scale?: Track
  rotate?: Track
  width?: Track
  height?: Track
  borderRadius?: Track
}

const PLAIN_STYLES = ['opacity', 'width', 'height', 'borderRadius'] as const

const getPoints = (track: Track) =>
  Object.entries(track).map(([time, value]) => [Number(time), value] as const)

/** The value changes evenly between two points, and is constant before the first and after the last. */
export function getValueAt(track: Track, time: number): number {
  const points = getPoints(track)
  const after = points.findIndex(([point]) => point >= time)
  const next = points[after] ?? points.at(-1)
  const previous = after > 0 ? points[after - 1] : next
  if (!next || !previous) return 0
  const way = next[0] - previous[0]
  return way > 0 ? previous[1] + ((next[1] - previous[1]) * (time - previous[0])) / way : next[1]
}

function getTransform({ x, y, scale, rotate }: Tracks, time: number) {
  return [
    ...(x ? [{ translateX: getValueAt(x, time) }] : []),
    ...(y ? [{ translateY: getValueAt(y, time) }] : []),
    ...(scale ? [{ scale: getValueAt(scale, time) }] : []),
    ...(rotate ? [{ rotate: `${getValueAt(rotate, time)}deg` }] : []),
  ]
}

/** One CSS animation with all points of the tracks. */
export function createKeyframes(tracks: Tracks) {
  const times = [0, ...Object.values(tracks).flatMap(track => Object.keys(track).map(Number))]
  const duration = Math.max(...times, 1)
  const steps = [...new Set([...times, duration])].sort((one, other) => one - other)
  const animationName = Object.fromEntries(
    steps.map(time => {
      const transform = getTransform(tracks, time)
      const plain = PLAIN_STYLES.flatMap(name => {
        const track = tracks[name]
        return track ? [[name, getValueAt(track, time)]] : []
      })
      const style = { ...Object.fromEntries(plain), ...(transform.length > 0 && { transform }) }
      return [`${(time / duration) * 100}%`, style]
    }),
  )
  return { animationName, animationDuration: duration }
}

/** For users who prefer reduced motion: parts fade in where they will stay, and fade out where they are. */
export function standStill({ opacity, ...moves }: Tracks): Tracks {
  const jump = (track: Track) =>
    getPoints(track).flatMap(([time, value], index, points) => {
      const next = points[index + 1]
      if (!next) return [[time, value]]
      const isAppearing = opacity && getValueAt(opacity, time) < getValueAt(opacity, next[0])
      return [[time, value], isAppearing ? [time + 1, next[1]] : [next[0] - 1, value]]
    })
  const still = Object.entries(moves).map(([name, track]) => [name, Object.fromEntries(jump(track))])
  return { ...Object.fromEntries(still), ...(opacity && { opacity }) }
}

/** True while the story is paused. All its animations then stop. */
export const PauseContext = createContext(false)

type Props = Tracks & {
  children?: ReactNode
  style?: StyleProp<ViewStyle>
  /** Swings for as long as the page is shown. */
  isEndless?: boolean
}

/** An animated part of a page. It does not need the JavaScript thread. */
export function Moving({ children, style, isEndless = false, ...tracks }: Props) {
  const isPaused = use(PauseContext)
  const isMotionReduced = useReducedMotion()
  const key = JSON.stringify(tracks)
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tracks are written anew with each render
  const animation = useMemo(() => {
    if (!isMotionReduced) return createKeyframes(tracks)
    return createKeyframes(isEndless ? {} : standStill(tracks))
  }, [key, isMotionReduced, isEndless])
  const motion = {
    ...animation,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
    animationIterationCount: isEndless ? 'infinite' : 1,
    animationDirection: isEndless ? 'alternate' : 'normal',
    animationPlayState: isPaused ? 'paused' : 'running',
  } as MotionStyle
  return <MotionView style={[style, motion]}>{children}</MotionView>
}
