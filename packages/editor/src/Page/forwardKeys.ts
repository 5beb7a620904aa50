import { describeKey } from './describeKey'
import { RNBridge } from './RNBridge'
import { typeAhead } from './typeAhead'

const checkIsMod = ({ ctrlKey, metaKey }: KeyboardEvent) => ctrlKey || metaKey

/** Keys for saving the note, closing it and reaching the toolbar. */
const checkIsForApp = (event: KeyboardEvent) =>
  event.key === 'Escape' ||
  (event.key === 'Enter' && checkIsMod(event)) ||
  (event.key === 'F10' && event.altKey)

function forward(event: KeyboardEvent) {
  if (event.isComposing || event.repeat) return
  RNBridge.event('onForwardKey', describeKey(event))
}

/** Keys pressed in a frame or in a web view of Android don't reach the app by themselves. */
export function forwardAppKeys() {
  document.addEventListener(
    'keydown',
    event => {
      if (!checkIsForApp(event) || event.isComposing) return
      event.preventDefault()
      event.stopPropagation()
      // A held key repeats in the next note. The app ignores the repeats, so it would never release what is typed next.
      if (event.key === 'Enter' && !event.repeat) typeAhead.hold()
      forward(event)
    },
    true,
  )
}

/** Keys that the editor does not use may be shortcuts of the app. */
export function forwardUnusedKeys() {
  document.addEventListener('keydown', event => {
    if (event.defaultPrevented) return
    // The app moves from field to field. The browser would stop at the pictures between them.
    if (event.key === 'Tab' && !event.isComposing) {
      event.preventDefault()
      if (!event.repeat) typeAhead.hold()
      forward(event)
    } else if (checkIsMod(event)) forward(event)
  })
}
