const TAG = /<[a-z][^<>]*>/gi
const HANDLER = /(\s)on(?=\w+\s*=)/gi
const MUTED = 'data-kept-on'

/** Handlers such as "onclick" are for the card. In the editor they are renamed, so that they don't run. */
export const muteHandlers = (html: string) => html.replace(TAG, tag => tag.replace(HANDLER, `$1${MUTED}`))

const HANDLER_NAME = /^on\w+$/

/** Renames handlers that the pattern does not find, such as `<svg/onload="…">`. */
export function muteElements(root: Element) {
  for (const element of root.querySelectorAll('*')) {
    const attributes = [...element.attributes]
    if (!attributes.some(({ name }) => HANDLER_NAME.test(name))) continue
    // All attributes are set anew, so that they keep their order.
    for (const attribute of attributes) {
      const { name, value } = attribute
      element.removeAttributeNode(attribute)
      if (HANDLER_NAME.test(name)) element.setAttribute(`${MUTED}${name.slice(2)}`, value)
      else element.setAttributeNode(attribute)
    }
  }
}

export const restoreHandlers = (html: string) => html.replaceAll(` ${MUTED}`, ' on')
