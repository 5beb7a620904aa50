import { MotionView } from '@core/Platform/MotionView'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import type { Shimmer as Contract } from './types'

const [LEFT, RIGHT] = [
  { x: 0, y: 0.5 },
  { x: 1, y: 0.5 },
]

export const Shimmer: Contract = ({ colors, style }) => (
  <MotionView style={style}>
    <LinearGradient style={styles.gradient} colors={colors} start={LEFT} end={RIGHT} />
  </MotionView>
)

const styles = StyleSheet.create({ gradient: { flex: 1 } })
