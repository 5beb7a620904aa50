import { RNBridge } from './RNBridge'
import { typeAhead } from './typeAhead'

const checkIsMod = ({ ctrlKey, metaKey }: KeyboardEvent) => ctrlKey || metaKey

/** Saving the note, leaving it and going to the tools. The editor would take them for an Enter and for nothing. */
const checkIsForApp = (event: KeyboardEvent) =>
  event.key === 'Escape' ||
  (event.key === 'Enter' && checkIsMod(event)) ||
  (event.key === 'F10' && event.altKey)

function forward(event: KeyboardEvent) {
  if (event.isComposing || event.repeat) return
  const { key, code, ctrlKey, metaKey, altKey, shiftKey } = event
  RNBridge.event('onForwardKey', { key, code, ctrlKey, metaKey, altKey, shiftKey })
}

/** Frames, and the web views of Android, keep their keys for themselves. */
export function forwardAppKeys() {
  document.addEventListener(
    'keydown',
    event => {
      if (!checkIsForApp(event) || event.isComposing) return
      event.preventDefault()
      event.stopPropagation()
      // A key that is still down repeats itself in the next note. The app does not hear of it, and would not end the wait.
      if (event.key === 'Enter' && !event.repeat) typeAhead.hold()
      forward(event)
    },
    true,
  )
}

/** What the editor has no use for may be a shortcut of the app. */
export function forwardUnusedKeys() {
  document.addEventListener('keydown', event => {
    if (event.defaultPrevented) return
    // The app leads from text to text. Left to the browser, the key would go to the pictures between them.
    if (event.key === 'Tab' && !event.isComposing) {
      event.preventDefault()
      if (!event.repeat) typeAhead.hold()
      forward(event)
    } else if (checkIsMod(event)) forward(event)
  })
}
