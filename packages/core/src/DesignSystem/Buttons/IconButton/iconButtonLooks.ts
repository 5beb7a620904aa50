import type { ViewStyle } from 'react-native'
import { DEFAULT_ICON_SIZE } from '../../Icons/constants'
import { getNestedProperty } from '../../Tokens/getNestedProperty'
import type { ColorToken, ThemeColors } from '../../Tokens/ThemeColors/ThemeColors'
import { BUTTON_SMALL_ICON_SIZE, BUTTON_X_SMALL_ICON_SIZE } from '../constants'

export type IconButtonType =
  | 'primary'
  | 'accent'
  | 'destructive'
  | 'secondary'
  | 'secondaryFade'
  | 'secondaryLight'
  | 'outlined'
  | 'quiet'
  | 'quietFade'
  | 'tertiary'
export type IconButtonSize = 'xxSmall' | 'xSmall' | 'small' | 'medium' | 'large'

/** "accent" and "secondary" have other colours here than on text buttons. */
const LOOKS: Record<IconButtonType, { background?: ColorToken; icon: ColorToken }> = {
  primary: { background: 'system.primary', icon: 'system.onPrimary' },
  accent: { background: 'system.onSurface', icon: 'text.onColor' },
  destructive: { background: 'system.error', icon: 'text.onColor' },
  secondary: { background: 'surface.surface2', icon: 'text.primary' },
  secondaryFade: { background: 'surface.surface2', icon: 'system.onSurfaceSecondary' },
  secondaryLight: { background: 'system.surface', icon: 'text.primary' },
  outlined: { background: 'system.surface', icon: 'text.primary' },
  quiet: { icon: 'text.primary' },
  quietFade: { icon: 'system.onSurfaceSecondary' },
  tertiary: { background: 'system.onSurfaceSecondary', icon: 'text.primary' },
}

const SIZES: Record<IconButtonSize, { diameter: number; icon: number }> = {
  xxSmall: { diameter: 20, icon: BUTTON_X_SMALL_ICON_SIZE },
  xSmall: { diameter: 24, icon: BUTTON_X_SMALL_ICON_SIZE },
  small: { diameter: 32, icon: BUTTON_SMALL_ICON_SIZE },
  medium: { diameter: 40, icon: DEFAULT_ICON_SIZE },
  large: { diameter: 48, icon: DEFAULT_ICON_SIZE },
}

export function getBackgroundColor(type: IconButtonType, colors: ThemeColors) {
  const { background } = LOOKS[type]
  return background ? getNestedProperty(colors, background) : 'transparent'
}

export const getTintColor = (type: IconButtonType, colors: ThemeColors) =>
  getNestedProperty(colors, LOOKS[type].icon)

export const getAdditionalStyles = (type: IconButtonType, { elements }: ThemeColors): ViewStyle =>
  type === 'outlined' ? { borderWidth: 2, borderColor: elements.outline } : {}

/** The diameter of the button. */
export const getSize = (size: IconButtonSize) => SIZES[size].diameter

export const getIconSize = (size: IconButtonSize) => SIZES[size].icon
