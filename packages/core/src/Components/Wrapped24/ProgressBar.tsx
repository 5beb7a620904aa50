import { MotionView } from '@core/Platform/MotionView'
import type { MotionStyle } from '@core/Platform/MotionView/types'
import { StyleSheet, View } from 'react-native'

type Props = {
  duration: number
  state: 'coming' | 'active' | 'viewed'
  isPaused: boolean
  color: string
}

const FILL = { from: { width: '0%' }, to: { width: '100%' } } as const

/** Fills while its slide is shown. */
export function ProgressBar({ duration, state, isPaused, color }: Props) {
  const filling = {
    animationName: FILL,
    animationDuration: duration,
    animationDelay: 100,
    animationTimingFunction: 'linear',
    animationFillMode: 'both',
    animationPlayState: isPaused ? 'paused' : 'running',
  } as MotionStyle
  return (
    <View style={[styles.track, { backgroundColor: `${color}33` }]}>
      {state !== 'coming' && (
        <MotionView
          key={state}
          style={[styles.fill, { backgroundColor: color }, state === 'active' && filling]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  track: { flex: 1, height: 2, borderRadius: 1, overflow: 'hidden' },
  fill: { width: '100%', height: 2, borderRadius: 1 },
})
