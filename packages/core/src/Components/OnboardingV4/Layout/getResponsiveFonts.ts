import { type FontScale, Fonts, MobileFonts } from '@core/DesignSystem/Tokens/Fonts'
import { getIsWideLayout } from './getIsWideLayout'

/** Depends on the window and not the platform, so that a phone's browser gets the phone's fonts. */
export const getResponsiveFonts = (width: number, isTablet: boolean): FontScale =>
  getIsWideLayout(width, isTablet) ? Fonts(true) : MobileFonts
