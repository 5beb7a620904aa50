import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { StyleSheet } from 'react-native'
import type { BaseScreenProps } from './BaseScreen'

export const createStyles =
  (background: BaseScreenProps['background']) =>
  ({ colors, isTablet }: StyleContext) => {
    const isGray = background ? background === 'gray' : isTablet
    return StyleSheet.create({
      container: { flex: 1, backgroundColor: isGray ? colors.system.background : colors.system.surface },
      content: { flex: 1, alignItems: 'stretch' },
    })
  }
