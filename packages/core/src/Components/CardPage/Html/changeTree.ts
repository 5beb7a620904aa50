import { type HTMLElement, parse, valid } from 'node-html-parser'

const OPTIONS = {
  comment: true,
  blockTextElements: { script: true, style: true, noscript: true, pre: true },
}

/**
 * Changes the tree of a card's HTML. Markup with unclosed elements stays as it is: browsers repair it better than the
 * parser, which drops what it cannot place.
 */
export function changeTree(html: string, change: (page: HTMLElement) => void) {
  if (!valid(html, OPTIONS)) return html
  const page = parse(html, OPTIONS)
  change(page)
  return page.toString()
}

export function createElement(html: string): HTMLElement {
  const element = parse(html, OPTIONS).firstElementChild
  if (!element) throw new Error(`createElement needs the markup of one element, not "${html}"`)
  return element
}
