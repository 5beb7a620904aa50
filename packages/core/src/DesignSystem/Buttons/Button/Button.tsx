import { IS_WEB } from '@core/Platform/Flags'
import { useMemo } from 'react'
import { type StyleProp, StyleSheet, type TextProps, type TextStyle, View } from 'react-native'
import { AnimatedAIGradient } from '../../AnimatedAIGradient/AnimatedAIGradient'
import type { IconValue } from '../../Icons/IconValue'
import { ValidatedIcon } from '../../Icons/ValidatedIcon'
import { Text } from '../../Text/Text'
import { useWaitingForm } from '../../TextInput/Form'
import type { StyleContext } from '../../Themes/StyleContext'
import { useStylesArgs } from '../../Themes/useStylesArgs'
import { useTheme } from '../../Themes/useTheme'
import { Opacity } from '../../Tokens/Opacity'
import { Spacing } from '../../Tokens/Spacing'
import { ZIndex } from '../../Tokens/ZIndex'
import { ButtonBase, type ButtonBaseProps } from '../ButtonBase/ButtonBase'
import { getTouchSlop } from '../getTouchSlop'
import { ButtonLoader } from './ButtonLoader'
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
  getIconSize,
  getPadding,
  getTintColor,
  getTitleColor,
  isAIButtonType,
} from './buttonLooks'

const createStyles =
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
        maxWidth: '100%',
        height: getHeight(size, shape),
        paddingHorizontal: getPadding(size),
        borderRadius: getBorderRadius(shape),
        backgroundColor:
          (isDisabled && getDisabledBackgroundColor(type, colors)) || getBackgroundColor(type, colors),
        // Clipping would also cut the touch area outside the edges.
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

export type ButtonProps = Omit<ButtonBaseProps, 'children' | 'skipDisabledOpacity'> & {
  /** Cut after one line. */
  title?: string
  type?: ButtonType
  size?: ButtonSize
  shape?: ButtonShape
  icon?: IconValue
  /** Its colour also applies to the icon and the spinner. */
  titleStyle?: StyleProp<TextStyle>
  ellipsizeMode?: TextProps['ellipsizeMode']
  isLoading?: boolean
  /** Shows the spinner in browsers only; phones show it elsewhere. */
  isLoadingWeb?: boolean
  /** Keeps the button's width while it is loading. */
  isFixedWidth?: boolean
}

export function Button(props: ButtonProps) {
  const {
    title,
    type = 'primary',
    size = 'medium',
    shape = 'standard',
    icon,
    titleStyle,
    ellipsizeMode,
    isLoading: isLoadingEverywhere = false,
    isLoadingWeb = false,
    isFixedWidth = true,
    style,
    ...rest
  } = props
  const isLoading = isLoadingEverywhere || (IS_WEB && isLoadingWeb)
  const isDisabled = rest.isDisabled || isLoading
  useWaitingForm(isLoading)
  const { colors } = useTheme()
  const styles = useStylesArgs(createStyles, [type, size, shape, isLoading, isFixedWidth, isDisabled])
  const tintColor = getTintColor([styles.buttonTitle, titleStyle], type, colors)

  const background = useMemo(
    () =>
      isAIButtonType(type) && (
        <>
          <AnimatedAIGradient isScaled={shape !== 'rounded'} isStill={isDisabled} />
          <View style={styles.aiGradientBackground} />
        </>
      ),
    [type, shape, styles, isDisabled],
  )

  return (
    <ButtonBase
      aria-busy={isLoading}
      hitSlop={getTouchSlop(getHeight(size, shape))}
      {...rest}
      isDisabled={isDisabled}
      skipDisabledOpacity={getDisabledBackgroundColor(type, colors) !== undefined}
      style={[styles.button, style]}
    >
      {background}
      {isLoading && <ButtonLoader isAI={isAIButtonType(type)} color={tintColor} style={styles.loader} />}
      {(!isLoading || isFixedWidth) && (
        <View style={styles.content}>
          <ValidatedIcon
            icon={icon}
            tintColor={tintColor}
            size={getIconSize(size)}
            containerStyle={title ? styles.iconContainer : undefined}
          />
          {!!title && (
            <Text
              numberOfLines={1}
              ellipsizeMode={ellipsizeMode}
              // Larger text would not fit the button's height.
              maxFontSizeMultiplier={1.4}
              style={[styles.buttonTitle, titleStyle]}
            >
              {title}
            </Text>
          )}
        </View>
      )}
    </ButtonBase>
  )
}
