import { TextNode } from 'node-html-parser'

/**
 * The text of HTML without tags: signs such as "&rarr;" are read as the browser reads them. Formulas and code know only
 * plain blanks.
 */
export const decodeSigns = (html: string) => new TextNode(html).text.replaceAll('\u00a0', ' ')
