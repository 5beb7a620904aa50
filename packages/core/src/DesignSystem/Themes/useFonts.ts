import { IS_WEB } from '@core/Platform/Flags'
import { InterfaceFont } from '@core/Platform/InterfaceFont'
import { useIsTablet } from '../Hooks/useIsTablet'
import { type FontScale, Fonts } from '../Tokens/Fonts'

InterfaceFont.install()

/** The font scale of this device. */
export function useFonts(): FontScale {
  return Fonts(useIsTablet() || IS_WEB)
}
