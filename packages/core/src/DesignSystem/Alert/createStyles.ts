import { StyleSheet } from 'react-native'
import type { StyleContext } from '../Themes/StyleContext'
import { Opacity } from '../Tokens/Opacity'
import { CONTRAST_EDGE } from '../Tokens/outlines'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'
import { ZIndex } from '../Tokens/ZIndex'
import { DISTANCE } from './constants'

export const MAX_WIDTH = 420

export const createStyles = ({ colors, fonts }: StyleContext) =>
  StyleSheet.create({
    container: {
      ...StyleSheet.absoluteFill,
      // Extends the moving backdrop to the top edge.
      top: -DISTANCE,
      paddingTop: DISTANCE,
      zIndex: ZIndex.three,
      overflow: 'hidden',
    },
    backdropContainer: { ...StyleSheet.absoluteFill, cursor: 'auto' },
    backdrop: {
      ...StyleSheet.absoluteFill,
      backgroundColor: colors.constants.black,
      opacity: Opacity.Seven,
    },
    wrapper: {
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      marginHorizontal: Spacing.Seven,
      // Padding, since a margin would change how the distance to the keyboard is measured.
      paddingVertical: Spacing.Seven,
    },
    keyboardAvoidingContainer: { width: '100%', maxHeight: '100%' },
    contentContainer: {
      alignSelf: 'center',
      width: '100%',
      maxWidth: MAX_WIDTH,
      flexShrink: 1,
      alignItems: 'center',
      justifyContent: 'space-between',
      paddingVertical: Spacing.Four,
      borderRadius: Radius.L,
      backgroundColor: colors.system.surface,
      ...CONTRAST_EDGE,
    },
    // In small windows everything except the buttons scrolls.
    textScroll: { flexGrow: 0, flexShrink: 1, width: '100%' },
    textContainer: { width: '100%', alignItems: 'center', paddingHorizontal: Spacing.Four },
    // Breaks long words, such as names of decks and addresses.
    title: { ...fonts.heading.h3, color: colors.text.primary, textAlign: 'center', maxWidth: '100%' },
    body: {
      ...fonts.paragraph.medium,
      color: colors.text.secondary,
      textAlign: 'center',
      marginTop: Spacing.Two,
      maxWidth: '100%',
    },
    bodyCTA: {
      ...fonts.paragraph.medium,
      color: colors.system.primary,
      textAlign: 'center',
      maxWidth: '100%',
    },
    input: { width: '100%', marginTop: Spacing.Six },
    bottomButtonsContainer: {
      flexDirection: 'row',
      width: '100%',
      justifyContent: 'space-around',
      gap: Spacing.Five,
      marginTop: Spacing.Five,
      paddingHorizontal: Spacing.Four,
    },
    stackedButtons: { flexDirection: 'column-reverse', gap: Spacing.Two },
    button: { flexGrow: 1, flexBasis: 0 },
    stackedButton: { flexBasis: 'auto', alignSelf: 'stretch' },
  })
