import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { DEFAULT_NAVIGATION_BAR_HEIGHT } from '@core/DesignSystem/Tokens/Layout'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { WEB_ONBOARDING_CONTENT_WIDTH } from '../constants'
import { getIsWideLayout } from '../getIsWideLayout'

export const createStyles = ({ width, isTablet }: StyleContext) => {
  const column = {
    width: '100%',
    maxWidth: WEB_ONBOARDING_CONTENT_WIDTH,
    alignSelf: 'center',
    paddingHorizontal: Spacing.Four,
  } as const
  return StyleSheet.create({
    frame: { flex: 1 },
    // The header floats over the steps: nothing may scroll up behind it.
    scroll: { flex: 1, marginTop: DEFAULT_NAVIGATION_BAR_HEIGHT },
    content: { ...column, flexGrow: 1, paddingBottom: Spacing.Six },
    footer: {
      ...column,
      gap: Spacing.One,
      paddingTop: Spacing.Two,
      paddingBottom: getIsWideLayout(width, isTablet) ? Spacing.Six : Spacing.Two,
    },
  })
}
