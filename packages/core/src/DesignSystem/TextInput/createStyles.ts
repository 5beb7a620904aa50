import { StyleSheet } from 'react-native'
import { getSize } from '../Buttons/IconButton/iconButtonLooks'
import type { StyleContext } from '../Themes/StyleContext'
import { getFieldRing } from '../Tokens/outlines'
import { Radius } from '../Tokens/Radius'
import { Spacing } from '../Tokens/Spacing'

const CLEAR_BUTTON_ROOM = Spacing.Four + getSize('xSmall') + Spacing.Two

type Look = {
  height: number
  isFlexibleHeight: boolean
  isMultiline: boolean
  isFocused: boolean
  hasError: boolean
  hasCounter: boolean
  hasButton: boolean
}

export const createStyles =
  (look: Look) =>
  ({ colors, fonts }: StyleContext) => {
    const backgroundColor = look.isFocused ? colors.elements.inputFocused : colors.elements.input
    const bottomRadius = look.hasCounter ? Radius.None : Radius.M
    return StyleSheet.create({
      box: look.isFlexibleHeight ? { flexGrow: 1, flexShrink: 1 } : {},
      input: {
        ...fonts.paragraph.medium,
        lineHeight: undefined,
        color: colors.text.primary,
        backgroundColor,
        borderTopLeftRadius: Radius.M,
        borderTopRightRadius: Radius.M,
        borderBottomLeftRadius: bottomRadius,
        borderBottomRightRadius: bottomRadius,
        paddingLeft: Spacing.Five,
        paddingRight: look.hasButton ? CLEAR_BUTTON_ROOM : Spacing.Five,
        paddingVertical: look.isMultiline ? Spacing.Five : Spacing.Zero,
        ...(look.isFlexibleHeight ? { flexGrow: 1 } : { height: look.height }),
        // Always there, so that the text stays where it is when an error comes.
        borderWidth: 1,
        borderColor: look.hasError ? colors.system.error : colors.system.transparent,
        ...getFieldRing(look.isFocused, look.hasError ? colors.system.error : colors.system.primary),
      },
      button: {
        position: 'absolute',
        top: 0,
        bottom: 0,
        right: Spacing.Five,
        justifyContent: 'center',
      },
      counterBox: {
        alignItems: 'flex-end',
        paddingRight: Spacing.Four,
        paddingBottom: Spacing.Four,
        borderBottomLeftRadius: Radius.M,
        borderBottomRightRadius: Radius.M,
        backgroundColor,
      },
      counter: { ...fonts.caption.medium, color: colors.text.secondary },
      error: { ...fonts.caption.medium, color: colors.system.error, marginTop: Spacing.One },
    })
  }
