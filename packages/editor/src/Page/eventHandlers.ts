const TAG = /<[a-z][^<>]*>/gi
const HANDLER = /(\s)on(?=\w+\s*=)/gi
const MUTED = 'data-kept-on'

/** What a card does when it is pressed is for the card. In the editor the attribute has a name that does nothing. */
export const muteHandlers = (html: string) => html.replace(TAG, tag => tag.replace(HANDLER, `$1${MUTED}`))

const HANDLER_NAME = /^on\w+$/

/** The same for what the pattern does not find, such as `<svg/onload="…">`. */
export function muteElements(root: Element) {
  for (const element of root.querySelectorAll('*')) {
    const attributes = [...element.attributes]
    if (!attributes.some(({ name }) => HANDLER_NAME.test(name))) continue
    // One by one, so that they keep their order.
    for (const attribute of attributes) {
      const { name, value } = attribute
      element.removeAttributeNode(attribute)
      if (HANDLER_NAME.test(name)) element.setAttribute(`${MUTED}${name.slice(2)}`, value)
      else element.setAttributeNode(attribute)
    }
  }
}

export const restoreHandlers = (html: string) => html.replaceAll(` ${MUTED}`, ' on')
