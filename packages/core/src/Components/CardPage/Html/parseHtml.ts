import { type HTMLElement, parse } from 'node-html-parser'

/** The tree of a card's HTML. What it cannot part it keeps as it stands. */
export const parseHtml = (html: string): HTMLElement =>
  parse(html, { comment: true, blockTextElements: { script: true, style: true, noscript: true, pre: true } })

/** A new element, from its markup. */
export function createElement(html: string): HTMLElement {
  const element = parseHtml(html).firstElementChild
  if (!element) throw new Error(`createElement needs the markup of one element, not "${html}"`)
  return element
}
