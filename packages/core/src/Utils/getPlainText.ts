import { decodeEntities } from './decodeEntities'

const LINE_ENDS = /<(?:br|\/(?:p|div|li|h\d|pre|t[dh]))\b[^<>]*>/gi

/** The text of a field on one line. Words stay whole even if only a part of them is bold. */
export const getPlainText = (html: string) =>
  decodeEntities(html.replace(LINE_ENDS, ' ').replace(/<[^<>]*>/g, ''))
    .replace(/\s+/g, ' ')
    .trim()
