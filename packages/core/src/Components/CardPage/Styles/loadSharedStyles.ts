import type { FontFamily } from '@core/Models/FontSettings'
import type { SharedStyle } from '../Messages/StageMessage'
import type { CardFontFace } from './CardFontFace'
import { CARDS_PRESET_FONT_FACE } from './cardFonts'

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

/** The heavy styles that a card needs, and only those: font files for its letters, and those of formulas. */
export async function loadSharedStyles(body: string, fontFamily: FontFamily): Promise<SharedStyle[]> {
  const families = [CARDS_PRESET_FONT_FACE[fontFamily], CODE.test(body) && CARDS_PRESET_FONT_FACE.code]
  const [fonts, formulas] = await Promise.all([
    Promise.all(families.map(load => (load ? load() : undefined))),
    FORMULA.test(body) ? import('../Generated/formulaStyles.generated') : undefined,
  ])
  const faces = fonts.flatMap(font => font?.FACES ?? []).filter(face => checkIsUsed(body, face))
  const styles = faces.map(({ name, css }) => ({ name: `${fontFamily}/${name}`, css }))
  return formulas ? [...styles, { name: 'formulas', css: formulas.KATEX_CSS }] : styles
}
