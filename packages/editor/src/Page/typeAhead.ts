import { RNBridge } from './RNBridge'

/** Undefined unless the app is at work on a key that saves, or the focus has just come. */
let held: string | undefined

const checkIsLetter = ({ key, ctrlKey, altKey, metaKey }: KeyboardEvent) =>
  key.length === 1 && !metaKey && (!ctrlKey || altKey)

/** True when the letter is not typed here now. Browsers give a page some after the focus has left, or before it comes. */
function take({ key }: KeyboardEvent) {
  if (!document.hasFocus()) RNBridge.event('onTypeAhead', key)
  else if (held === undefined) return false
  else held += key
  return true
}

/**
 * Letters behind the key that saves a note belong to the next one. They wait until the app has emptied the fields, and
 * follow the focus to the first of them.
 */
export const typeAhead = {
  hold() {
    held ??= ''
  },
  release() {
    const text = held ?? ''
    held = undefined
    return text
  },
  listen() {
    const takeLetter = (event: KeyboardEvent) => {
      if (!checkIsLetter(event) || !take(event)) return
      event.preventDefault()
      event.stopPropagation()
    }
    document.addEventListener('keypress', takeLetter, true)
    window.addEventListener('blur', () => {
      const text = typeAhead.release()
      if (text) RNBridge.event('onTypeAhead', text)
    })
  },
}
