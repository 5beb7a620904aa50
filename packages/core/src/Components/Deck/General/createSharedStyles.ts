import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { checkIsWide } from './checkIsWide'

/** The panel with the cards to study and the button to start. */
export const createSharedStyles = (context: StyleContext) => {
  const isWide = checkIsWide(context)
  return StyleSheet.create({
    container: {
      flexDirection: isWide ? 'row' : 'column',
      alignItems: isWide ? 'center' : 'stretch',
      gap: isWide ? Spacing.Eight : Spacing.Six,
      marginHorizontal: Spacing.Four,
      paddingTop: Spacing.Six,
      paddingBottom: isWide ? Spacing.Six : Spacing.Four,
      paddingHorizontal: isWide ? Spacing.Eight : Spacing.Four,
      borderRadius: isWide ? Radius.XL : Radius.XXL,
      backgroundColor: context.colors.system.surface,
    },
    content: isWide ? { flex: 1 } : {},
    button: isWide ? { alignSelf: 'center', width: 220 } : {},
  })
}
