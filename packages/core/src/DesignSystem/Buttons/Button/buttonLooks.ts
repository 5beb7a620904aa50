import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { DEFAULT_ICON_SIZE } from '../../Icons/constants'
import { ThemeID } from '../../Themes/ThemeID'
import type { FontScale } from '../../Tokens/Fonts'
import { getNestedProperty } from '../../Tokens/getNestedProperty'
import { Radius } from '../../Tokens/Radius'
import { Spacing } from '../../Tokens/Spacing'
import type { ColorToken, ThemeColors } from '../../Tokens/ThemeColors/ThemeColors'
import { BUTTON_SMALL_ICON_SIZE } from '../constants'

export type ButtonType =
  | 'primary'
  | 'accent'
  | 'aiPrimary'
  | 'ai'
  | 'destructive'
  | 'destructiveOutlined'
  | 'secondary'
  | 'secondaryLight'
  | 'outlined'
  | 'outlinedLight'
  | 'onSurface'
  | 'violet'
  | 'tertiary'
  | 'tertiaryLight'
export type ButtonSize = 'xSmall' | 'small' | 'medium'
export type ButtonShape = 'standard' | 'rounded'

type Look = {
  /** Transparent by default. */
  background?: ColorToken
  disabledBackground?: ColorToken
  title: ColorToken
  border?: ColorToken
  /** The colour of the plate that covers all but the rim of the turning gradient. */
  aiPlate?: ColorToken
}

const LOOKS: Record<ButtonType, Look> = {
  primary: {
    background: 'system.primary',
    disabledBackground: 'system.primaryDisabled',
    title: 'system.onPrimary',
  },
  accent: { background: 'elements.accentButton', title: 'text.onColor' },
  aiPrimary: { title: 'system.onPrimary', aiPlate: 'system.primary' },
  ai: { title: 'system.onSurface', aiPlate: 'system.surface' },
  destructive: { background: 'system.error', title: 'text.onColor' },
  destructiveOutlined: { title: 'system.error', border: 'system.error' },
  secondary: { background: 'system.onSurfaceVariant', title: 'text.primary' },
  secondaryLight: { background: 'system.surface', title: 'text.primary' },
  outlined: { background: 'system.surface', title: 'text.primary', border: 'elements.outline' },
  outlinedLight: {
    background: 'constants.white',
    title: 'constants.primaryGrey',
    border: 'elements.outline',
  },
  onSurface: { background: 'system.onSurface', title: 'text.onColor' },
  violet: { background: 'highlight.violet', title: 'colors.violet' },
  tertiary: { title: 'text.secondary' },
  tertiaryLight: { title: 'text.primary', border: 'elements.outline' },
}

type Size = { standard: number; rounded: number; icon: number; padding: Spacing }

const SIZES: Record<ButtonSize, Size> = {
  xSmall: { standard: 24, rounded: 24, icon: DEFAULT_ICON_SIZE, padding: Spacing.Three },
  small: { standard: 40, rounded: 36, icon: BUTTON_SMALL_ICON_SIZE, padding: Spacing.Four },
  medium: { standard: 64, rounded: 48, icon: DEFAULT_ICON_SIZE, padding: Spacing.Four },
}

const getColor = (colors: ThemeColors, token: ColorToken | undefined) =>
  token && getNestedProperty(colors, token)

export const getBackgroundColor = (type: ButtonType, colors: ThemeColors) =>
  getColor(colors, LOOKS[type].background) ?? 'transparent'

export const getDisabledBackgroundColor = (type: ButtonType, colors: ThemeColors) =>
  getColor(colors, LOOKS[type].disabledBackground)

export const getAIBackgroundColor = (type: ButtonType, colors: ThemeColors) =>
  getColor(colors, LOOKS[type].aiPlate)

export const isAIButtonType = (type: ButtonType) => LOOKS[type].aiPlate !== undefined

export const getTitleColor = (type: ButtonType, colors: ThemeColors) =>
  getNestedProperty(colors, LOOKS[type].title)

/** In the dark theme a disabled primary button is as dark as its title, so the title needs another colour. */
export const getDisabledTitleColor = (type: ButtonType, colors: ThemeColors, themeID: ThemeID) =>
  type === 'primary' && themeID === ThemeID.dark ? colors.text.disabled : getTitleColor(type, colors)

/** The colour of the title, for the icon and the spinner. */
export const getTintColor = (titleStyle: StyleProp<TextStyle>, type: ButtonType, colors: ThemeColors) =>
  StyleSheet.flatten(titleStyle)?.color ?? getTitleColor(type, colors)

export function getAdditionalStyles(type: ButtonType, colors: ThemeColors, themeID: ThemeID): ViewStyle {
  const borderColor = getColor(colors, LOOKS[type].border)
  // A white button stands out in the dark theme without a border.
  if (!borderColor || (type === 'outlinedLight' && themeID === ThemeID.dark)) return {}
  return { borderWidth: 2, borderColor }
}

export const getHeight = (size: ButtonSize, shape: ButtonShape) => SIZES[size][shape]

export const getIconSize = (size: ButtonSize) => SIZES[size].icon

export const getPadding = (size: ButtonSize) => SIZES[size].padding

export const getBorderRadius = (shape: ButtonShape) => (shape === 'standard' ? Radius.M : Radius.Full)

export function getFont(size: ButtonSize, { caption, button }: FontScale) {
  return size === 'xSmall' ? caption.medium : button[size]
}
