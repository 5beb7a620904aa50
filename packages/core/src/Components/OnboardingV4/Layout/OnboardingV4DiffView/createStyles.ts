import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

export const createStyles = () =>
  StyleSheet.create({
    proof: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingTop: Spacing.Six },
  })
