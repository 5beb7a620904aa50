import type { ForwardedKey } from '../Messages/BridgeMessage'

/** Events themselves can't be sent to another window. */
export function describeKey(event: ForwardedKey): ForwardedKey {
  const { key, code, ctrlKey, metaKey, altKey, shiftKey, repeat } = event
  return { key, code, ctrlKey, metaKey, altKey, shiftKey, repeat }
}
