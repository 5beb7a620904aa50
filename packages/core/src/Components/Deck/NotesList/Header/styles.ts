import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const styles = StyleSheet.create({
  /** A control with an icon beside its text. */
  anchor: { flexDirection: 'row', alignItems: 'center', gap: Spacing.One },
})
