import { useTheme } from '@core/DesignSystem/Themes/useTheme'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'

const FIELD = 4
const COLUMNS = 160
const ROWS = 6

const PATH = Array.from({ length: ROWS * COLUMNS }, (_, index) => [
  index % COLUMNS,
  Math.floor(index / COLUMNS),
])
  .filter(([column = 0, row = 0]) => (column + row) % 2 === 0)
  .map(([column = 0, row = 0]) => `M${column * FIELD} ${row * FIELD}h${FIELD}v${FIELD}h-${FIELD}z`)
  .join('')

/** The pattern that shows through transparent colours. */
export function Checkers() {
  const { colors } = useTheme()
  return (
    <View style={StyleSheet.absoluteFill}>
      <Svg width={COLUMNS * FIELD} height={ROWS * FIELD}>
        <Path d={PATH} fill={colors.elements.outline} />
      </Svg>
    </View>
  )
}
