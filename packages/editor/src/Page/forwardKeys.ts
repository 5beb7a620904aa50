import { RNBridge } from './RNBridge'

function forward({ key, code, ctrlKey, metaKey, altKey, shiftKey }: KeyboardEvent) {
  RNBridge.event('onForwardKey', { key, code, ctrlKey, metaKey, altKey, shiftKey })
}

/** A frame keeps its keys for itself: what the editor has no use for may be a shortcut of the app. */
export function forwardKeys() {
  document.addEventListener('keydown', event => {
    const isShortcut = event.ctrlKey || event.metaKey || event.key === 'Escape'
    if (isShortcut && !event.defaultPrevented && !event.isComposing && !event.repeat) forward(event)
  })

  // Saves the note. The editor would take it for an Enter.
  document.addEventListener(
    'keydown',
    event => {
      const isSave = event.key === 'Enter' && (event.ctrlKey || event.metaKey) && !event.isComposing
      if (!isSave) return
      event.preventDefault()
      event.stopPropagation()
      if (!event.repeat) forward(event)
    },
    true,
  )
}
