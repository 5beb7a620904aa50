import type { NoteOrCardFields } from '@core/Models/Note'
import { clozeTagsToText } from '@editor/Content/clozeText'

const EMPTY_PARAGRAPH = '<p></p>'
const BLANK_PARAGRAPHS = /<p[^>]*>(?:\s|&nbsp;)*<\/p>/g
const CODE = /<code.*?<\/code>/g
const FORMULA = /\$\$.+?\$\$/g
const CODE_PART = /(<code\b[\s\S]*?<\/code>)/
/** Keeps a formula apart from the words beside it. */
const HAIR_SPACE = '\u200a'

/**
 * An ampersand is stored as it is, unless what follows may make another sign of it. Browsers do without the semicolon
 * of old ones: "&region" would begin with "®".
 */
const AMPERSAND = /&amp;(?!#?\w)/g

/** Code is stored with bare angle brackets. Those that would end the code itself stay encoded. */
const decodeCode = (code: string) => code.replace(/&lt;(?!\/(?:code|pre)\b)/gi, '<').replace(/&gt;/g, '>')

/** Dollar signs in code are dollar signs. */
const spaceFormulas = (html: string) =>
  html
    .split(CODE_PART)
    .map((part, index) =>
      index % 2 ? part : part.replace(FORMULA, formula => HAIR_SPACE + formula + HAIR_SPACE),
    )
    .join('')

export function prepareField(html: string) {
  if (html === EMPTY_PARAGRAPH) return ''
  const text = clozeTagsToText(html)
    .replaceAll('&nbsp;', ' ')
    .replace(AMPERSAND, '&')
    .replace(CODE, decodeCode)
    .replaceAll(HAIR_SPACE, '')
  return spaceFormulas(text)
}

/** From the editor's form to the one that notes are stored in. Fields in that form already stay as they are. */
export const prepareFieldsBeforeSending = (fields: NoteOrCardFields): NoteOrCardFields =>
  Object.fromEntries(Object.entries(fields).map(([id, html]) => [id, prepareField(html)]))

/** Nothing but blanks and empty lines. */
export const checkIsRTEFieldEmpty = (html?: string | null) =>
  !html || html.replace(BLANK_PARAGRAPHS, '').trim() === ''
