import { RNBridge } from './RNBridge'

/** A frame keeps its keys for itself: what the editor has no use for may be a shortcut of the app. */
export function forwardKeys() {
  document.addEventListener('keydown', event => {
    const { key, code, ctrlKey, metaKey, altKey, shiftKey } = event
    const isShortcut = ctrlKey || metaKey || key === 'Escape'
    if (!isShortcut || event.defaultPrevented || event.isComposing || event.repeat) return
    RNBridge.event('onForwardKey', { key, code, ctrlKey, metaKey, altKey, shiftKey })
  })
}
