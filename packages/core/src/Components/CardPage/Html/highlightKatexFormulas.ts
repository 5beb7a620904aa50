import katex from 'katex'
import { decodeEntities } from './decodeEntities'
import { TEX_OPTIONS } from './texOptions'

/**
 * A formula as notes store it. It ends on its line, and in its paragraph: two texts may each speak of "$$". One of many
 * pages stays text, for typesetting it would take minutes.
 */
const MATH_REGEX = /\$\$((?:(?!<\/?(?:div|p|hr|br|li|ul|ol|h\d|table|t[dhr])\b).){1,5000}?)\$\$/gi

/** Typesets the formulas of a text. One that TeX does not understand shows its source in `errorColor`. */
export const highlightKatexFormulas = (html: string, errorColor: string) =>
  html.replace(MATH_REGEX, (_, source: string) =>
    katex.renderToString(decodeEntities(source), { ...TEX_OPTIONS, errorColor }),
  )
