import katex from 'katex'
import { decodeEntities } from './decodeEntities'

/** A formula as notes store it. It ends on its line. */
export const MATH_REGEX = /\$\$(.+?)\$\$/g

/** Typesets the formulas of a text. One that TeX does not understand shows its source in `errorColor`. */
export const highlightKatexFormulas = (html: string, errorColor: string) =>
  html.replace(MATH_REGEX, (_, source: string) =>
    katex.renderToString(decodeEntities(source), { errorColor, throwOnError: false, strict: true }),
  )
