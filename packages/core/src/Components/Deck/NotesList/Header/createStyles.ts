import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { checkIsWide } from '../../General/checkIsWide'

export const createStyles = (context: StyleContext) => {
  const isWide = checkIsWide(context)
  return StyleSheet.create({
    header: { gap: Spacing.Five, paddingBottom: Spacing.Four },
    withoutOverview: { paddingTop: Spacing.Four },
    tools: {
      flexDirection: isWide ? 'row' : 'column',
      alignItems: isWide ? 'center' : 'stretch',
      gap: Spacing.Three,
    },
    search: isWide ? { width: undefined, flex: 1, paddingRight: 0 } : {},
    controls: {
      flexDirection: 'row',
      justifyContent: isWide ? 'flex-end' : 'space-between',
      gap: Spacing.Two,
      paddingHorizontal: Spacing.Four,
    },
  })
}
