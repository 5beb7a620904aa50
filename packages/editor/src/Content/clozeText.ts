/** A cloze as notes store it. It ends at the first pair of braces, on its line. */
export const CLOZE_REGEX = /\{\{[cC](\d+)::(.*?)\}\}/g

/** A cloze as the editor page writes it. */
const CLOZE_TAG = /<cloze data-number=["'](\d+)["']>(.*?)<\/cloze>/g
const OPENING_CLOZE_TAG = /<cloze data-number=["']\d+["']>/

export const clozeTextToTags = (html: string) =>
  html.replace(CLOZE_REGEX, '<cloze data-number="$1">$2</cloze>')

export const clozeTagsToText = (html: string) => html.replace(CLOZE_TAG, '{{c$1::$2}}')

/** In either form. */
export const checkHasCloze = (html?: string | null) =>
  !!html && (html.includes('</cloze>') || html.search(CLOZE_REGEX) >= 0 || OPENING_CLOZE_TAG.test(html))
