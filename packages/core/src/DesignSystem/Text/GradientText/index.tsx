import { Text } from '@core/DesignSystem/Text/Text'
import MaskedView from '@react-native-masked-view/masked-view'
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import type { GradientText as Contract } from './types'

const [BOTTOM, TOP] = [
  { x: 0, y: 1 },
  { x: 0, y: 0 },
]

export const GradientText: Contract = ({ colors, style, ...props }) => (
  <MaskedView maskElement={<Text {...props} style={style} />}>
    <LinearGradient colors={colors} start={BOTTOM} end={TOP}>
      {/* Gives the gradient the size of the text. */}
      <Text {...props} style={[style, styles.hidden]} />
    </LinearGradient>
  </MaskedView>
)

const styles = StyleSheet.create({ hidden: { opacity: 0 } })
