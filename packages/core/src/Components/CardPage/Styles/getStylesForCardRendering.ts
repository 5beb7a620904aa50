import { ThemeID } from '@core/DesignSystem/Themes/ThemeID'
import { Fonts } from '@core/DesignSystem/Tokens/Fonts'
import { Spacing } from '@core/DesignSystem/Tokens/Spacing'
import type { ThemeColors } from '@core/DesignSystem/Tokens/ThemeColors/ThemeColors'
import { IS_ANDROID, IS_WEB } from '@core/Platform/Flags'
import {
  CARD_CLASS,
  LIST_CONTAINER_CLASS,
  LOADED_IMAGE_CLASS_NAME,
  SIDE_IDS,
  TALL_IMAGE_CLASS_NAME,
} from '../classNames'
import type { CardPagePreset, FontSettingsData } from '../types'
import { getFontFamily, getFontStack } from './cardFonts'
import { ATOM_THEME_COLORS, getAtomThemeStyles } from './codeTheme'
import { ColorCSSVariables, getColorCSSVariablesString } from './colorVariables'
import { createStyleElement } from './createStyleElement'
import { getOcclusionStyles } from './occlusionStyles'
import { getSpinnerStyles } from './spinnerStyles'

/** Size and weight of a text token, for a style sheet. */
const styledStringFont = ({ fontSize, fontWeight }: { fontSize: number; fontWeight: string }) =>
  `font-size: ${fontSize}px;\nfont-weight: ${fontWeight};`

/** `:where` has no weight: a card or a preset can also give its code a direction by a style. */
const WITHOUT_DIRECTION = ':where(:not([dir]))'
const PAGE_PADDING = IS_WEB ? `@media (min-width: 600px) { body { padding: 0 ${Spacing.Fifteen}px; } }` : ''

/** Styles that imported decks and card layouts rely on. */
const getTemplateStyles = ({ system, text, constants }: ThemeColors) => `
.media-initializing-container, .media-unavailable-container { background: ${system.background}; padding: ${IS_WEB ? '16px 48px' : '16px'}; border-radius: 8px; }
.media-initializing-text, .media-unavailable-text { color: ${text.secondary}; text-align: left; ${styledStringFont(Fonts(IS_WEB).caption.medium)} }
.media-initializing-svg, .media-unavailable-svg { color: ${system.onSurfaceSecondary}; }
.title { display: block; margin-bottom: 4px; font-size: 85%; color: ${text.secondary}; }
.note { font-size: 85%; color: ${text.secondary}; }
.box .element { box-shadow: none !important; background: ${system.surface}; }
.box .picture { border: none !important; }
.box { width: auto !important; height: auto !important; box-shadow: none !important; }
.box_text { line-height: inherit !important; }
.btn-q { color: black !important; }
.btn-check, .btn-reset, .btn-hint, .btn-play { color: ${constants.white} !important; }
#answer-svg { height: 10px; margin: 20px auto; }
#notes { width: ${IS_WEB ? '100%' : '290px'}; overflow: hidden; text-overflow: ellipsis; white-space: nowrap; }
#io-original { display: flow-root; visibility: visible !important; }
#io-overlay img { background: none; }
#io-revl-btn { margin-top: 16px; }
.flashcard { box-shadow: none !important; }`

/** Contrast themes would write hidden words in the colour of the text, so these keep their own: none at all. */
const getTextStyles = ({ colors, elements, surface, system }: ThemeColors) => `
p, ul, ol { margin: 0.6em 0; }
ul, ol { padding-inline-start: 1.5em; }
#${SIDE_IDS.front.content} > :first-child, #${SIDE_IDS.back.content} > :first-child { margin-top: 0; }
#${SIDE_IDS.front.content} > :last-child, #${SIDE_IDS.back.content} > :last-child { margin-bottom: 0; }
li { text-wrap: pretty; }
li > p:first-child { margin-top: 0; }
li > p:last-child { margin-bottom: 0; }
li + li { margin-top: 0.6em; }
p, li, td, th, h1, h2, h3, div:not([dir]) { unicode-bidi: plaintext; }
mark { color: inherit; background-color: var(${ColorCSSVariables.highlightOrange}); border-radius: 4px; padding: 0 0.1em; -webkit-box-decoration-break: clone; box-decoration-break: clone; }
sub, sup { font-size: small; }
.${LIST_CONTAINER_CLASS} { text-align: center; }
.${LIST_CONTAINER_CLASS} > ul, .${LIST_CONTAINER_CLASS} > ol { display: inline-block; text-align: start; }
.${LIST_CONTAINER_CLASS}:first-child > ul, .${LIST_CONTAINER_CLASS}:first-child > ol { margin-top: 0; }
a, a:link, a:visited, a:hover, a:active { color: ${colors.blue}; text-decoration: underline; text-underline-offset: 0.15em; }
a * { text-decoration: underline; }
a s, a strike { text-decoration: line-through !important; }
cloze { color: transparent; background: ${elements.clozeBg}; border-bottom: 2px solid ${system.primary}; border-radius: 4px 4px 0 0; padding: 0 2px; }
cloze:has(div, p, ul, ol, table, pre) { display: inline-block; vertical-align: top; }
cloze:not(.open) { -webkit-user-select: none; user-select: none; forced-color-adjust: none; }
cloze:not(.open) * { visibility: hidden; }
cloze:not(.open) img { visibility: visible; object-position: 100vw; background: ${elements.clozeBg} !important; }
cloze[data-hint]::before { content: attr(data-hint); padding: 0 4px; font-size: 0.7em; font-weight: 500; color: ${system.primary}; }
cloze.open { color: inherit; }
cloze.open::before { padding: 0; }
tts { background: ${surface.surface2}; border: 2px solid ${system.onSurfaceDisabled}; border-radius: 4px; padding: 0 2px 2px; -webkit-box-decoration-break: clone; box-decoration-break: clone; }
tts.active { border: 2px solid ${system.onSurface}; }
kbd { opacity: 0; }
h1 { font-size: 34px !important; line-height: 1.25; }
h2 { line-height: 1.25; }
h3 { font-weight: 600; line-height: 150%; }
table { display: block; width: max-content; max-width: 100%; margin: 0.6em auto; overflow-x: auto; border-collapse: collapse; overflow-wrap: normal; font-size: 0.85em; }
td, th { padding: 6px 10px; border: 1px solid ${elements.outline}; }
.katex .base { margin-block: 0.15em; }`

/**
 * The main style sheet of a card page. Font files and formula styles are large, so `loadSharedStyles` loads them only
 * for cards that need them.
 */
export function getStylesForCardRendering(
  colors: ThemeColors,
  themeID: ThemeID,
  fontSettingsData: FontSettingsData | null | undefined,
  cardPreset: CardPagePreset | null | undefined,
  showCursorPointer = false,
) {
  const fontStack = getFontStack(getFontFamily(fontSettingsData, cardPreset))
  const textColor = cardPreset?.fontColor || colors.text.primary
  const code = ATOM_THEME_COLORS[themeID]

  const css = `
:root {${getColorCSSVariablesString(colors)}
}
html { height: 100%; -webkit-text-size-adjust: 100%; scrollbar-width: thin; scrollbar-color: ${colors.surface.surface4} transparent; }
body { cursor: ${showCursorPointer ? 'pointer' : 'default'}; display: flex; box-sizing: border-box; min-height: 100%; margin: 0; -webkit-tap-highlight-color: transparent; background: transparent !important; color: ${textColor}; scroll-behavior: smooth; font-family: ${fontStack}; font-size: 20px; line-height: 150%; overflow-wrap: break-word; -webkit-font-smoothing: antialiased; text-rendering: optimizeLegibility; }
${PAGE_PADDING}
img { display: flex; max-width: calc(100% - 20px); margin: 0 auto; border-radius: 15px !important; pointer-events: none; }
@media (min-width: 600px) { img { max-height: 75vh; } }
.picture img { margin: 0; }
.${TALL_IMAGE_CLASS_NAME} { max-height: none !important; }
${themeID === ThemeID.dark ? `img.${LOADED_IMAGE_CLASS_NAME}, .io_svg svg { background-color: ${colors.constants.white}; }` : ''}
.${CARD_CLASS} { flex: 1; min-width: 0; padding: 28px 20px !important; color: ${textColor} !important; background: transparent !important; ${IS_ANDROID ? 'overflow: scroll;' : ''} }
${getTextStyles(colors)}
hr { height: ${cardPreset?.separatorThickness || 1}px; margin: 20px 0; border: none; background: ${cardPreset?.separatorColor || colors.elements.outline}; }
${getTemplateStyles(colors)}
#answer + div { color: ${textColor}; }
${getOcclusionStyles(fontStack)}
${getSpinnerStyles(colors.text.primary)}
pre { margin: 0.5em 0; padding: 16px; border: 1px solid ${colors.elements.outline}; border-radius: 12px; background: ${code.background}; text-align: left; font-family: 'JetBrainsMono', monospace; font-size: 0.8em; line-height: 150%; white-space: pre-wrap; overflow-wrap: break-word; }
pre, code { font-variant-ligatures: none; }
pre${WITHOUT_DIRECTION}, code${WITHOUT_DIRECTION} { direction: ltr; unicode-bidi: isolate; }
pre code { padding: 0; font-family: inherit; font-size: inherit; color: ${code.text}; }
${getAtomThemeStyles(themeID)}`

  return `<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=3">${createStyleElement(css)}`
}
