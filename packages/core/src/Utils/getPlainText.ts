const LINE_ENDS = /<(?:br|\/(?:p|div|li|h\d|pre|t[dh]))\b[^<>]*>/gi
/** All that the editor writes. The first screen need not load the many names that imported cards use. */
const SIGNS: Readonly<Record<string, string>> = {
  lt: '<',
  gt: '>',
  amp: '&',
  quot: '"',
  nbsp: ' ',
  '#123': '{',
  '#125': '}',
}

/** The text of a field on one line. Words stay whole even if only a part of them is bold. */
export const getPlainText = (html: string) =>
  html
    .replace(LINE_ENDS, ' ')
    .replace(/<[^<>]*>/g, '')
    // In one pass, so that "&amp;lt;" becomes "&lt;" and not "<".
    .replace(/&(lt|gt|amp|quot|nbsp|#123|#125);/g, (_, name: string) => SIGNS[name] ?? '')
    .replace(/\s+/g, ' ')
    .trim()
