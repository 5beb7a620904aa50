import { BG_COLORS_TO_STRIP, COLORS_TO_STRIP } from '../Styles/colorsToStrip'
import { changeDeclarations, type Declaration } from './changeDeclarations'
import { changeStretches } from './changeStretches'
import {
  codeBlockHandlers,
  encodedTagHandlers,
  extractAllHtmlTags,
  restoreAllHtmlTags,
} from './extractHtmlTags'
import { checkIsNearlyGrey } from './lightenHex'
import { toHexColor } from './toHexColor'

/** The heading that one kind of imported card repeats on every side. */
const RUBRIC = { start: /<div id="rubric">/gi, end: /<\/div>/ }

const HEX = /^#(?:[\da-f]{3}|[\da-f]{6})$/

const toSet = (colors: readonly string[]) => new Set(colors.map(color => color.toLowerCase()))

const TEXT_COLORS = toSet(COLORS_TO_STRIP)
const BACKGROUND_COLORS = toSet(BG_COLORS_TO_STRIP)

function keepFittingValue({ property, value }: Declaration) {
  if (property === 'font-family' || property === 'font-size') return undefined
  const color = value.replace(/\s*!important$/i, '').toLowerCase()
  const hex = toHexColor(color)
  if (property === 'color' && HEX.test(hex) && checkIsNearlyGrey(hex)) return undefined
  const clashing = property === 'color' ? TEXT_COLORS : BACKGROUND_COLORS
  return clashing.has(color) || clashing.has(hex) ? undefined : value
}

/** Removes colours and fonts that would clash with the theme. Code, and text about tags, stays as it is. */
export function stripUnnecessaryStyles(html: string) {
  const { processedHtml, placeholders } = extractAllHtmlTags(html, [codeBlockHandlers, encodedTagHandlers])
  const untagged = processedHtml
    .replace(/<\/?(?:color|font)\b[^<>]*>/gi, '')
    .replace(/\sbgcolor="[^"<>]*"/gi, '')
    // An empty paragraph has no height, but a blank line has.
    .replaceAll('<p></p>', '<p><br></p>')
  const stripped = changeDeclarations(
    changeStretches(untagged, RUBRIC, () => ''),
    keepFittingValue,
  )
  return restoreAllHtmlTags(stripped, placeholders)
}
