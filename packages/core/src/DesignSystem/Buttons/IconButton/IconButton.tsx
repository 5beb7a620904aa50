import { StyleSheet } from 'react-native'
import type { IconValue } from '../../Icons/IconValue'
import { ValidatedIcon } from '../../Icons/ValidatedIcon'
import { useWaitingForm } from '../../TextInput/Form'
import type { StyleContext } from '../../Themes/StyleContext'
import type { ThemeID } from '../../Themes/ThemeID'
import { useStylesArgs } from '../../Themes/useStylesArgs'
import { useTheme } from '../../Themes/useTheme'
import { Radius } from '../../Tokens/Radius'
import { ZIndex } from '../../Tokens/ZIndex'
import { ButtonLoader } from '../Button/ButtonLoader'
import { ButtonBase, type ButtonBaseProps } from '../ButtonBase/ButtonBase'
import { getSpokenName } from '../getSpokenName'
import { getTouchSlop } from '../getTouchSlop'
import {
  getAdditionalStyles,
  getBackgroundColor,
  getIconSize,
  getSize,
  getTintColor,
  type IconButtonSize,
  type IconButtonType,
} from './iconButtonLooks'

const createStyles =
  (type: IconButtonType, size: IconButtonSize) =>
  ({ colors }: StyleContext) =>
    StyleSheet.create({
      button: {
        width: getSize(size),
        height: getSize(size),
        borderRadius: Radius.Full,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: getBackgroundColor(type, colors),
        ...getAdditionalStyles(type, colors),
      },
      loader: { position: 'absolute', zIndex: ZIndex.two },
    })

export type IconButtonProps = Omit<ButtonBaseProps, 'children' | 'skipDisabledOpacity'> & {
  type?: IconButtonType
  size?: IconButtonSize
  icon?: IconValue
  /** Uses the colours of this theme instead of the current one. */
  themeOverrideID?: ThemeID
  isLoading?: boolean
  loaderType?: 'default' | 'ai'
}

/** For layouts around icon buttons. */
export const getIconButtonSize = getSize

export function IconButton(props: IconButtonProps) {
  const { type = 'primary', size = 'medium', icon, themeOverrideID, style, ...rest } = props
  const { isLoading = false, loaderType = 'default', spokenName, ...baseProps } = rest
  useWaitingForm(isLoading)
  const { colors } = useTheme(themeOverrideID)
  const styles = useStylesArgs(createStyles, [type, size], themeOverrideID)
  const tintColor = getTintColor(type, colors)

  return (
    <ButtonBase
      aria-busy={isLoading}
      spokenName={getSpokenName(props.accessibilityLabel, spokenName)}
      hitSlop={getTouchSlop(getSize(size), true)}
      {...baseProps}
      isDisabled={baseProps.isDisabled || isLoading}
      style={[styles.button, style]}
    >
      {isLoading ? (
        <ButtonLoader
          isAI={loaderType === 'ai'}
          color={tintColor}
          size={getIconSize(size)}
          style={styles.loader}
        />
      ) : (
        <ValidatedIcon icon={icon} tintColor={tintColor} size={getIconSize(size)} />
      )}
    </ButtonBase>
  )
}
