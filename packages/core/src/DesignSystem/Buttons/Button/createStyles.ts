import { StyleSheet } from 'react-native'
import type { StyleContext } from '../../Themes/StyleContext'
import { Opacity } from '../../Tokens/Opacity'
import { Spacing } from '../../Tokens/Spacing'
import { ZIndex } from '../../Tokens/ZIndex'
import {
  type ButtonShape,
  type ButtonSize,
  type ButtonType,
  getAdditionalStyles,
  getAIBackgroundColor,
  getBackgroundColor,
  getBorderRadius,
  getDisabledBackgroundColor,
  getDisabledTitleColor,
  getFont,
  getHeight,
  getPadding,
  getTitleColor,
  isAIButtonType,
} from './buttonLooks'

export const createStyles =
  (
    type: ButtonType,
    size: ButtonSize,
    shape: ButtonShape,
    isLoading: boolean,
    isFixedWidth: boolean,
    isDisabled: boolean,
  ) =>
  ({ colors, fonts, themeID }: StyleContext) =>
    StyleSheet.create({
      button: {
        alignSelf: 'stretch',
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        height: getHeight(size, shape),
        paddingHorizontal: getPadding(size),
        borderRadius: getBorderRadius(shape),
        backgroundColor:
          (isDisabled && getDisabledBackgroundColor(type, colors)) || getBackgroundColor(type, colors),
        // Clipped, it could not be pressed beyond its edges.
        overflow: isAIButtonType(type) ? 'hidden' : 'visible',
        ...getAdditionalStyles(type, colors, themeID),
      },
      aiGradientBackground: {
        position: 'absolute',
        top: Spacing.Half,
        bottom: Spacing.Half,
        left: Spacing.Half,
        right: Spacing.Half,
        borderRadius: getBorderRadius(shape) - Spacing.Half + 1,
        backgroundColor: getAIBackgroundColor(type, colors),
        zIndex: ZIndex.zero,
      },
      content: {
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        maxWidth: '100%',
        opacity: isLoading ? Opacity.None : Opacity.Ten,
        zIndex: ZIndex.one,
      },
      buttonTitle: {
        ...getFont(size, fonts),
        color: isDisabled ? getDisabledTitleColor(type, colors, themeID) : getTitleColor(type, colors),
        flexShrink: 1,
      },
      loader: { position: isFixedWidth ? 'absolute' : 'relative', zIndex: ZIndex.two },
      iconContainer: { marginRight: Spacing.Two },
    })
