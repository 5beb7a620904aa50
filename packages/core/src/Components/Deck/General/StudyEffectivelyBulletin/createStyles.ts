import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

const BADGE_SIZE = 28

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    content: { gap: Spacing.Four, paddingBottom: Spacing.Two },
    text: { ...fonts.paragraph.medium, color: colors.text.primary },
    link: { textDecorationLine: 'underline' },
    heading: { ...fonts.heading.h3, marginTop: Spacing.Two, color: colors.text.primary },
    step: { flexDirection: 'row', gap: Spacing.Four },
    rail: { alignItems: 'center' },
    badge: {
      width: BADGE_SIZE,
      height: BADGE_SIZE,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Radius.Full,
      backgroundColor: colors.system.backgroundPrimaryLight,
    },
    number: { ...fonts.button.small, color: colors.system.primary },
    line: {
      flex: 1,
      width: 0,
      marginVertical: Spacing.One,
      borderLeftWidth: 2,
      borderStyle: 'dashed',
      borderColor: colors.system.primary,
    },
    stepContent: { flex: 1, justifyContent: 'center', minHeight: BADGE_SIZE, marginBottom: Spacing.Five },
    lastStepContent: { marginBottom: 0 },
    bubble: {
      gap: Spacing.One,
      padding: Spacing.Four,
      borderRadius: Radius.L,
      backgroundColor: colors.surface.surface2,
    },
    bubbleText: { ...fonts.paragraph.small, color: colors.text.secondary },
  })
