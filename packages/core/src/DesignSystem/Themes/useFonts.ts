import { IS_WEB } from '@core/Platform/Flags'
import { useIsTablet } from '../Hooks/useIsTablet'
import { type FontScale, Fonts } from '../Tokens/Fonts'

/** The font scale of this device. */
export function useFonts(): FontScale {
  return Fonts(useIsTablet() || IS_WEB)
}
