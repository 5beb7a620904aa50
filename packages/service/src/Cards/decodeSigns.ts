import { TextNode } from 'node-html-parser'

/** Reads signs such as "&eacute;" as the browser does. */
export const decodeSigns = (text: string) => new TextNode(text).text
