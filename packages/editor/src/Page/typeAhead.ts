import type { TypedText } from '../Messages/BridgeMessage'
import { checkIsLetter } from './checkIsLetter'
import { RNBridge } from './RNBridge'

/** Set while the app handles a key that saves, and while the focus is arriving. */
let held: TypedText | undefined

/** True when the letter is for another moment or field: some arrive after the focus has left, or before it comes. */
function take({ type, key, timeStamp }: KeyboardEvent) {
  const at = performance.timeOrigin + timeStamp
  if (!document.hasFocus()) RNBridge.event('onTypeAhead', { text: key, at })
  else if (held === undefined || type === 'keydown') return false
  else held = held.text ? { ...held, text: held.text + key } : { text: key, at }
  return true
}

/**
 * Letters typed right after the key that saves a note belong to the next note. They wait until the app has emptied the
 * fields, and follow the focus to the first one.
 */
export const typeAhead = {
  hold() {
    held ??= { text: '', at: 0 }
  },
  release() {
    const typed = held?.text ? held : undefined
    held = undefined
    return typed
  },
  listen() {
    const takeLetter = (event: KeyboardEvent) => {
      if (event.isComposing || !checkIsLetter(event) || !take(event)) return
      event.preventDefault()
      event.stopPropagation()
    }
    // In Safari, no keypress follows when the focus has left.
    document.addEventListener('keydown', takeLetter, true)
    document.addEventListener('keypress', takeLetter, true)
    window.addEventListener('blur', () => {
      const typed = typeAhead.release()
      if (typed) RNBridge.event('onTypeAhead', typed)
    })
  },
}
