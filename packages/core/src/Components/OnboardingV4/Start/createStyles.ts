import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'
import { WEB_ONBOARDING_CONTENT_WIDTH } from '../Layout/constants'
import { createDisplayFont } from '../Layout/createDisplayFont'
import { getIsWideLayout } from '../Layout/getIsWideLayout'
import { getResponsiveFonts } from '../Layout/getResponsiveFonts'

export const createStyles = ({ colors, width, isTablet }: StyleContext) =>
  StyleSheet.create({
    screen: { flex: 1, overflow: 'hidden' },
    graphic: { position: 'absolute' },
    content: {
      flexGrow: 1,
      justifyContent: 'flex-end',
      width: '100%',
      maxWidth: WEB_ONBOARDING_CONTENT_WIDTH,
      alignSelf: 'center',
      paddingHorizontal: Spacing.Four,
    },
    words: { alignItems: 'center', paddingBottom: Spacing.Eight },
    title: { ...createDisplayFont(56, width), color: colors.text.primary, textAlign: 'center' },
    buttons: { gap: Spacing.Three, marginBottom: getIsWideLayout(width, isTablet) ? Spacing.Six : 0 },
    terms: {
      ...getResponsiveFonts(width, isTablet).caption.small,
      alignSelf: 'center',
      color: colors.text.secondary,
      textAlign: 'center',
    },
  })
