import type { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { changeDeclarations } from './changeDeclarations'
import { changeOutsideCode } from './extractHtmlTags'
import { lightenHex } from './lightenHex'
import { toHexColor } from './toHexColor'

const HEX = /#(?:[\da-f]{8}|[\da-f]{6}|[\da-f]{3,4})(?![\da-f])/i

/** Dark colours that a note holds become light enough to be read on the dark theme. */
export function adjustColorsForTheme(html: string, themeID: ThemeID) {
  if (themeID !== 'dark') return html
  return changeOutsideCode(html, text =>
    changeDeclarations(text, ({ property, value }) =>
      property === 'color' || property === 'background-color'
        ? toHexColor(value).replace(HEX, lightenHex)
        : value,
    ),
  )
}
