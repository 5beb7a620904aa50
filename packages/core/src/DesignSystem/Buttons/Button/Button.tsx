import { IS_WEB } from '@core/Platform/Flags'
import { useMemo } from 'react'
import { type StyleProp, type TextProps, type TextStyle, View } from 'react-native'
import { AnimatedAIGradient } from '../../AnimatedAIGradient/AnimatedAIGradient'
import type { IconValue } from '../../Icons/IconValue'
import { ValidatedIcon } from '../../Icons/ValidatedIcon'
import { Text } from '../../Text/Text'
import { useStylesArgs } from '../../Themes/useStylesArgs'
import { useTheme } from '../../Themes/useTheme'
import { ButtonBase, type ButtonBaseProps } from '../ButtonBase/ButtonBase'
import { getTouchSlop } from '../getTouchSlop'
import { ButtonLoader } from './ButtonLoader'
import {
  type ButtonShape,
  type ButtonSize,
  type ButtonType,
  getDisabledBackgroundColor,
  getHeight,
  getIconSize,
  getTintColor,
  isAIButtonType,
} from './buttonLooks'
import { createStyles } from './createStyles'

export type ButtonProps = Omit<ButtonBaseProps, 'children' | 'skipDisabledOpacity'> & {
  /** Cut off after one line. */
  title?: string
  type?: ButtonType
  size?: ButtonSize
  shape?: ButtonShape
  icon?: IconValue
  /** Its colour is that of the icon and the spinner too. */
  titleStyle?: StyleProp<TextStyle>
  ellipsizeMode?: TextProps['ellipsizeMode']
  isLoading?: boolean
  /** Loading in the browser only: phones show it elsewhere. */
  isLoadingWeb?: boolean
  /** Whether a loading button keeps its width. */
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
  const { colors } = useTheme()
  const styles = useStylesArgs(createStyles, [type, size, shape, isLoading, isFixedWidth, isDisabled])
  const tintColor = getTintColor([styles.buttonTitle, titleStyle], type, colors)

  const background = useMemo(
    () =>
      isAIButtonType(type) && (
        <>
          <AnimatedAIGradient isScaled={shape !== 'rounded'} />
          <View style={styles.aiGradientBackground} />
        </>
      ),
    [type, shape, styles],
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
              // Larger than this, it no longer fits the button's height.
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
