import { IS_WEB } from '@core/Platform/Flags'
import { ColorPrimitive } from './ColorPrimitive'
import { CONTRAST_EDGE, type Outline } from './outlines'
import { Radius } from './Radius'

export type Shadow = Outline & {
  shadowRadius: number
  shadowOffset: { width: number; height: number }
  shadowColor: string
  shadowOpacity: number
  elevation: number
}

export type ThemeShadows = Record<'small' | 'medium' | 'large', Shadow>

// Browsers take the radius as the whole blur, phones as half of it.
const BLUR = IS_WEB ? 1 : 0.5

function createShadow(radius: Radius, height: number, shadowOpacity: number): Shadow {
  return {
    shadowRadius: radius * BLUR,
    shadowOffset: { width: 0, height },
    shadowColor: ColorPrimitive.Black,
    shadowOpacity,
    elevation: 2,
    ...CONTRAST_EDGE,
  }
}

export const THEME_LIGHT_SHADOWS: ThemeShadows = {
  small: createShadow(Radius.M, 1, 0.1),
  medium: createShadow(Radius.L, 2, 0.12),
  large: createShadow(Radius.XL, 4, 0.12),
}

export const THEME_DARK_SHADOWS: ThemeShadows = {
  small: createShadow(Radius.M, 1, 0.24),
  medium: createShadow(Radius.L, 2, 0.28),
  large: createShadow(Radius.XL, 4, 0.28),
}
