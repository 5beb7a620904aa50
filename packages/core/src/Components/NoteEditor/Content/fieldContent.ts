import { FORMULA } from '@core/Components/CardPage/Html/formula'
import type { NoteOrCardFields } from '@core/Models/Note'
import { checkHasCloze, clozeTagsToText } from '@editor/Content/clozeText'
import { CODE_ELEMENT } from '@editor/Content/codeText'

const EMPTY_PARAGRAPH = '<p></p>'
const BLANK_PARAGRAPHS = /<p[^>]*>(?:\s|&nbsp;)*<\/p>/g
const CODE = /<code.*?<\/code>/g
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

/** Where notes are stored, these braces hide a word. In code they are written as code. */
const CLOZE_OPENING = /\{(?=\{c\d+::)/gi
const encodeBraces = (html: string) =>
  html.replace(CODE_ELEMENT, code => code.replace(CLOZE_OPENING, '&#123;'))

const TAG = /(<[^<>]*>)/
const LINE_START = /^<(?:br|p|li|div|h\d|t[dh])\b/i
const TIED_BLANK = '\u00a0'

/** Pages leave out blanks that begin a line, and all but one in a row, unless these are tied to what follows. */
const tieBlanks = (html: string) =>
  html
    .split(TAG)
    .map((part, index, parts) => {
      if (index % 2) return part
      const isLineStart = LINE_START.test(parts[index - 1] ?? '')
      return part.replace(isLineStart ? /^ (?=\S)| (?= )/g : / (?= )/g, TIED_BLANK)
    })
    .join('')

const spaceFormulas = (html: string) =>
  html.replace(FORMULA, formula => HAIR_SPACE + formula.replaceAll(TIED_BLANK, ' ') + HAIR_SPACE)

/** Dollar signs and blanks in code are nothing else. */
const prepareText = (html: string) =>
  html
    .split(CODE_PART)
    .map((part, index) => (index % 2 ? part : spaceFormulas(tieBlanks(part))))
    .join('')

/** From the editor's form to the one that notes are stored in. A field in that form already stays as it is. */
export function prepareField(html: string, stored = '') {
  if (html === EMPTY_PARAGRAPH) return ''
  // Imported notes hide words in their code, and go on with it when they are edited.
  const isHidingCode = stored.match(CODE_ELEMENT)?.some(checkHasCloze)
  const text = clozeTagsToText(isHidingCode ? html : encodeBraces(html))
    .replaceAll('&nbsp;', ' ')
    .replace(AMPERSAND, '&')
    .replace(CODE, decodeCode)
    .replaceAll(HAIR_SPACE, '')
  return prepareText(text)
}

export const prepareFieldsBeforeSending = (
  fields: NoteOrCardFields,
  stored: NoteOrCardFields = {},
): NoteOrCardFields =>
  Object.fromEntries(Object.entries(fields).map(([id, html]) => [id, prepareField(html, stored[id])]))

/** Nothing but blanks and empty lines. */
export const checkIsRTEFieldEmpty = (html?: string | null) =>
  !html || html.replace(BLANK_PARAGRAPHS, '').trim() === ''
