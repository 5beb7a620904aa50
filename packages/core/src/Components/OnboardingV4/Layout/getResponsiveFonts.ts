import { type FontScale, Fonts, MobileFonts } from '@core/DesignSystem/Tokens/Fonts'
import { getIsWideLayout } from './getIsWideLayout'

/** By the window and not by the platform: a phone's browser gets a phone's fonts. */
export const getResponsiveFonts = (width: number, isTablet: boolean): FontScale =>
  getIsWideLayout(width, isTablet) ? Fonts(true) : MobileFonts
