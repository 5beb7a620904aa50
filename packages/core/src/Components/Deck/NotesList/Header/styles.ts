import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const styles = StyleSheet.create({
  /** A control with its icon beside it. */
  anchor: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
})
