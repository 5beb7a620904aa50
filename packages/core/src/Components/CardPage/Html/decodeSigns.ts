import { TextNode } from 'node-html-parser'

/** The text of HTML without tags: signs such as "&rarr;" are read as the browser reads them. */
export const decodeSigns = (html: string) => new TextNode(html).text
