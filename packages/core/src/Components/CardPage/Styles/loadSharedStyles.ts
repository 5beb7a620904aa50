import type { FontFamily } from '@core/Models/FontSettings'
import { CARDS_PRESET_FONT_FACE } from '../Generated/cardFontFaces.generated'
import type { SharedStyle } from '../Messages/StageMessage'
import type { CardFontFace } from './cardFonts'

const ITALIC = /<(?:i|em)\b|italic/i
const FORMULA = /class="katex/
const CODE = /<(?:pre|code)\b/i

const patterns = new Map<string, RegExp>()

function checkHasCharacters(text: string, characters: string) {
  const pattern = patterns.get(characters) ?? new RegExp(`[${characters}]`, 'u')
  patterns.set(characters, pattern)
  return pattern.test(text)
}

const checkIsUsed = (body: string, { characters, isItalic }: CardFontFace) =>
  (!isItalic || ITALIC.test(body)) && checkHasCharacters(body, characters)

async function loadFontStyle({ name, load }: CardFontFace): Promise<SharedStyle> {
  return { name, css: (await load()).CSS }
}

async function loadFormulaStyles(): Promise<SharedStyle> {
  const { KATEX_CSS } = await import('../Generated/formulaStyles.generated')
  return { name: 'formulas', css: KATEX_CSS }
}

/** The large styles that a card needs: font files for its letters, and formula styles. */
export async function loadSharedStyles(body: string, fontFamily: FontFamily): Promise<SharedStyle[]> {
  const codeFaces = CODE.test(body) ? CARDS_PRESET_FONT_FACE.code : []
  const faces = [...CARDS_PRESET_FONT_FACE[fontFamily], ...codeFaces].filter(face => checkIsUsed(body, face))
  const loads = [...faces.map(loadFontStyle), ...(FORMULA.test(body) ? [loadFormulaStyles()] : [])]
  // In browsers a font file may fail to load. The card then uses another font.
  const results = await Promise.allSettled(loads)
  return results.flatMap(result => (result.status === 'fulfilled' ? result.value : []))
}
