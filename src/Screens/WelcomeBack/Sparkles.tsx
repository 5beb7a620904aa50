import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { StyleSheet } from 'react-native'
import Svg, { Path } from 'react-native-svg'

const WIDTH = 300
const HEIGHT = 140

/** Sparkles on both sides of a face. */
export function Sparkles() {
  const { colors } = useTheme().colors
  const stars = [
    { x: 26, y: 62, size: 15, color: colors.orange },
    { x: 62, y: 22, size: 9, color: colors.violet },
    { x: 244, y: 26, size: 12, color: colors.blue },
    { x: 280, y: 72, size: 9, color: colors.orange },
  ]
  return (
    <Svg aria-hidden width={WIDTH} height={HEIGHT} style={[styles.sparkles]}>
      {stars.map(({ x, y, size, color }) => (
        <Path
          key={x}
          transform={`translate(${x} ${y}) scale(${size})`}
          d="M0-1l.28.72L1 0 .28.28 0 1-.28.28-1 0l.72-.28z"
          fill={color}
        />
      ))}
    </Svg>
  )
}

const styles = StyleSheet.create({
  sparkles: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    marginTop: -HEIGHT / 2,
    marginLeft: -WIDTH / 2,
  },
})
