import { HTMLElement, type Node, parse } from 'node-html-parser'

/** The tags that the editor writes itself. */
const TAGS = new Set('b blockquote br code em h1 h2 h3 i li mark ol p pre s strong sub sup u ul'.split(' '))
const HIDDEN = new Set(['script', 'style', 'iframe', 'object', 'template'])

/**
 * Text with plain formatting only: no attributes, links, pictures or scripts. Elements of the user's own text stay as
 * they are, such as the sound of an imported word.
 */
export function cleanMarkup(html: string, ownHtml: string) {
  const own = parse(ownHtml).toString()
  const clean = (node: Node): string => {
    if (!(node instanceof HTMLElement)) return node.nodeType === 3 ? node.toString() : ''
    const tag = (node.rawTagName ?? '').toLowerCase()
    if (tag && own.includes(node.toString())) return node.toString()
    if (HIDDEN.has(tag)) return ''
    const content = node.childNodes.map(clean).join('')
    if (tag === 'br') return '<br>'
    return TAGS.has(tag) ? `<${tag}>${content}</${tag}>` : content
  }
  return clean(parse(html))
}
