import { CoreI18n } from '@core/Localisation/CoreI18n'
import { MotionView } from '@core/Platform/MotionView'
import type { MotionStyle } from '@core/Platform/MotionView/types'
import { StyleSheet, View } from 'react-native'

const FILL = { from: { width: '0%' }, to: { width: '100%' } } as const

type Props = {
  /** The duration of each slide, in milliseconds. */
  durations: readonly number[]
  index: number
  /** A new value restarts the bar of the current slide. */
  visit?: number
  isPaused: boolean
  /** Must have six hexadecimal digits. */
  color: string
  height?: number
  gap?: number
  /** Milliseconds before each bar starts to fill. */
  delay?: number
}

/**
 * One bar for each slide of a story. The current slide's bar fills with its time. Screen readers hear the number of the
 * slide and of all slides.
 */
export function StoryBars({
  durations,
  index,
  visit = index,
  isPaused,
  color,
  height = 2,
  gap = 5,
  delay = 0,
}: Props) {
  const shape = { height, borderRadius: height / 2 }
  const renderFill = (bar: number, duration: number) => {
    if (bar > index) return null
    const filling = {
      animationName: FILL,
      animationDuration: duration,
      animationDelay: delay,
      animationTimingFunction: 'linear',
      animationFillMode: 'both',
      animationPlayState: isPaused ? 'paused' : 'running',
    } as MotionStyle
    const isActive = bar === index
    return (
      <MotionView
        key={isActive ? visit : 'viewed'}
        style={[styles.fill, shape, { backgroundColor: color }, isActive && filling]}
      />
    )
  }
  return (
    <View
      accessible
      role="progressbar"
      aria-label={CoreI18n.t('Spoken_Progress')}
      aria-valuemin={0}
      aria-valuemax={durations.length}
      aria-valuenow={index + 1}
      aria-valuetext={`${index + 1}/${durations.length}`}
      style={[styles.bars, { gap }]}
    >
      {durations.map((duration, bar) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place in the row
        <View key={bar} style={[styles.track, shape, { backgroundColor: `${color}33` }]}>
          {renderFill(bar, duration)}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  bars: { flex: 1, flexDirection: 'row' },
  track: { flex: 1, overflow: 'hidden' },
  fill: { width: '100%' },
})
