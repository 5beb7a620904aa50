import type { DOMOutputSpec } from '@tiptap/pm/model'
import { checkIsAllowedLink } from '../../Content/links'
import { ACTIVE_ELEMENTS, checkIsTextElement } from './keptElements'

/**
 * In browsers the editor's page has the app's origin, and so could reach the user's account. These functions are for all
 * that becomes an element of that page, whichever way it came from a stranger's note: what could act there is only kept.
 */

type Attributes = Record<string, string>

/** Handlers, where a form is sent, and names: a picture called "body" would stand in for the page's own body. */
const ACTIVE_ATTRIBUTE = /^(on.*|(form)?action|name)$/i
const ADDRESS = /^(xlink:)?href$/i
const MUTED = 'data-kept-'

const checkIsActive = (name: string, value: string) =>
  ACTIVE_ATTRIBUTE.test(name) || (ADDRESS.test(name) && !checkIsAllowedLink(value))

/** Gives active attributes a name without a meaning. */
export const muteAttributes = (attributes: Attributes | null | undefined) =>
  Object.fromEntries(
    Object.entries(attributes ?? {}).map(([name, value]) => [
      checkIsActive(name, value) ? MUTED + name : name,
      value,
    ]),
  )

const TAG = /<[a-z][^<>]*>/gi
const HANDLER = /\s(?=on\w+\s*=)/gi

/** For text that is only read: Chrome's console would name each handler in it as a breach of the page's policy. */
export const muteHandlers = (html: string) =>
  html.replace(TAG, tag => tag.replace(HANDLER, space => space + MUTED))

export const restoreAttributes = (html: string) => html.replaceAll(` ${MUTED}`, ' ')

/** Copied text can claim to come from any element, also from one that is only kept as an object. */
export const renderElement = (tag: string, attributes: Attributes | null): DOMOutputSpec => [
  checkIsTextElement(tag) ? tag : 'span',
  muteAttributes(attributes),
  0,
]

/** An animation could set an address again. */
const ANIMATIONS = 'set, animate'

/** For the copy of an object that the editor shows. */
export function removeActiveParts(root: Element) {
  // A form answers with its fields when they are named like what is asked of it, such as "attributes" or "remove".
  const elements = root.querySelectorAll(`${ACTIVE_ELEMENTS}, ${ANIMATIONS}, form`)
  for (const element of elements) Element.prototype.remove.call(element)
  for (const element of [root, ...root.querySelectorAll('*')]) {
    for (const { name, value } of [...element.attributes]) {
      // A drawing can take parts from another file, and Safari and Firefox run the handlers of these.
      const isElsewhere = ADDRESS.test(name) && !value.startsWith('#') && !element.matches('image')
      if (ACTIVE_ATTRIBUTE.test(name) || isElsewhere) element.removeAttribute(name)
    }
  }
}
