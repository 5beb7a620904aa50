/** The content of a style element, or that of a style attribute with its quotes. */
const STYLES = /(<style\b[^>]*>)([\s\S]*?)(?=<\/style>)|(<[a-z][^>]*?\sstyle\s*=\s*)("[^"]*"|'[^']*')/gi
const VALUE = /(?:"[^"]*"|'[^']*'|&[\w#]+;|[^;"'{}])*/.source
const DECLARATION = new RegExp(
  `(?<![\\w-])(background-color|background|color|font-family|font-size)\\s*:\\s*(${VALUE})(;*)`,
  'gi',
)

export type Declaration = { property: string; value: string }
type Change = (declaration: Declaration) => string | undefined

const changeCss = (css: string, change: Change) =>
  css.replace(DECLARATION, (declaration: string, property: string, value: string, end: string) => {
    const changed = change({ property: property.toLowerCase(), value: value.trim() })
    if (changed === value.trim()) return declaration
    return changed === undefined ? '' : `${property}: ${changed}${end}`
  })

/**
 * Passes over the colours and fonts that a card sets for itself. What `change` returns takes the value's
 * place; nothing removes the declaration.
 */
export const changeDeclarations = (html: string, change: Change) =>
  html.replace(STYLES, (_, element?: string, css = '', tag = '', attribute = '') => {
    if (element) return element + changeCss(css, change)
    const quote = attribute.charAt(0)
    return tag + quote + changeCss(attribute.slice(1, -1), change) + quote
  })
