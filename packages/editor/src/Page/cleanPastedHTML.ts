import { muteHandlers } from './eventHandlers'

const UNSEEN = 'style, script, title, template, noscript, xml'
const BLOCKS = new Set(
  'ADDRESS ARTICLE ASIDE BLOCKQUOTE DD DIV DL DT FIGCAPTION FIGURE FOOTER H1 H2 H3 H4 H5 H6 HEADER LI MAIN NAV OL P PRE SECTION TABLE TD TH TR UL'.split(
    ' ',
  ),
)

const escapeText = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/>/g, '&gt;')

/** Keeps the text of what was pasted, its paragraphs and its line breaks. */
export function cleanPastedHTML(html: string) {
  const { body } = new DOMParser().parseFromString(muteHandlers(html), 'text/html')
  for (const element of body.querySelectorAll(UNSEEN)) element.remove()

  const paragraphs = ['']
  const collect = (node: Node) => {
    const last = paragraphs.length - 1
    if (node.nodeType === Node.TEXT_NODE) {
      const text = escapeText(node.textContent ?? '')
      paragraphs[last] += node.parentElement?.closest('pre') ? text.replace(/\n/g, '<br>') : text
    }
    if (node.nodeName === 'BR') paragraphs[last] += '<br>'
    const isBlock = BLOCKS.has(node.nodeName)
    if (isBlock) paragraphs.push('')
    for (const child of node.childNodes) collect(child)
    if (isBlock) paragraphs.push('')
  }
  collect(body)
  return paragraphs
    .filter(paragraph => paragraph.trim())
    .map(paragraph => `<p>${paragraph}</p>`)
    .join('')
}
