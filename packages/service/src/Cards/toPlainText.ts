import { balanceHtml } from './balanceHtml.ts'

const HIDDEN = /<(script|style)\b[^>]*>[\s\S]*?<\/\1>/gi
const CODE = /(<code\b[^>]*>[^<]*<\/code>)/i
const BREAK = /<\/?(?:p|div|br|hr|li|ul|ol|tr|td|th|table|pre|h[1-6]|blockquote)\b[^>]*>/gi
const TAG = /<[^>]*>/g
const ENTITY = /&(?:#(\d{1,7})|#x([\da-f]{1,6})|([a-z]+));/gi
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", nbsp: ' ' }
const LAST_CODE_POINT = 0x10ffff

const decode = (entity: string, decimal?: string, hexadecimal?: string, name?: string) => {
  if (name) return ENTITIES[name.toLowerCase()] ?? entity
  const code = decimal ? Number(decimal) : Number.parseInt(hexadecimal ?? '', 16)
  return code <= LAST_CODE_POINT ? String.fromCodePoint(code) : entity
}

/** The words of a text: no tags, no formula marks outside code, single blanks. */
export const toPlainText = (html: string) =>
  balanceHtml(html)
    .replace(HIDDEN, '')
    .split(CODE)
    .map((part, index) => (index % 2 ? part : part.replaceAll('$$', '')))
    .join('')
    .replace(BREAK, ' ')
    .replace(TAG, '')
    .replace(ENTITY, decode)
    .replace(/\s+/g, ' ')
    .trim()

const LINE_END = /<br\b[^>]*>|<\/(?:p|div|li|tr|pre|h[1-6]|blockquote)>/gi

/** The same with its lines and its formulas, for files that other programs read. */
export const toPlainLines = (html: string) =>
  balanceHtml(html)
    .replace(HIDDEN, '')
    .replace(/\s+/g, ' ')
    .replace(LINE_END, '\n')
    .replace(TAG, '')
    .replace(ENTITY, decode)
    .replace(/[^\S\n]+/g, ' ')
    .replace(/ ?\n ?/g, '\n')
    .trim()
