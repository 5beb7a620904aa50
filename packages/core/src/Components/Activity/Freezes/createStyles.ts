import type { StyleContext } from '@core/DesignSystem/Themes/StyleContext'
import { Radius } from '@core/DesignSystem/Tokens/Radius'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import { StyleSheet } from 'react-native'

const ARROW_SIZE = 18

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: Spacing.One,
      paddingVertical: Spacing.One,
      paddingHorizontal: Spacing.Two,
      borderRadius: Radius.M,
    },
    selectedButton: { backgroundColor: colors.system.onSurfaceHovered },
    buttonTitle: {
      ...fonts.paragraph.small,
      marginLeft: Spacing.One,
      color: colors.system.primary,
      textDecorationLine: 'underline',
    },

    explanation: { alignItems: 'center' },
    freezes: { flexDirection: 'row' },
    freeze: { padding: Spacing.Three, borderRadius: Radius.L },
    nextFreeze: { backgroundColor: colors.surface.surface3 },
    goal: {
      alignSelf: 'stretch',
      marginTop: Spacing.Three,
      padding: Spacing.Three,
      borderRadius: Radius.L,
      backgroundColor: colors.surface.surface3,
    },
    /** The arrow is a turned square, of which one corner shows. */
    goalArrow: {
      position: 'absolute',
      top: -ARROW_SIZE / 3,
      left: '50%',
      width: ARROW_SIZE,
      height: ARROW_SIZE,
      marginLeft: -ARROW_SIZE / 2,
      borderTopLeftRadius: Radius.XS,
      backgroundColor: colors.surface.surface3,
    },
    goalLine: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: Spacing.One },
    goalText: { ...fonts.heading.h2, color: colors.text.secondary, textAlign: 'center' },
    goalValue: { color: colors.text.primary },
    title: { ...fonts.heading.h3, marginTop: Spacing.Five, color: colors.text.primary, textAlign: 'center' },
    body: {
      ...fonts.paragraph.small,
      marginTop: Spacing.Two,
      color: colors.text.secondary,
      textAlign: 'center',
    },
    highlight: { color: colors.text.primary },
  })
