import type { EditorView } from '@tiptap/pm/view'
import type { ForwardedKey } from '../Messages/BridgeMessage'
import { checkIsTyped } from './checkIsTyped'
import { describeKey } from './describeKey'
import { pressKey } from './pressKey'
import { RNBridge } from './RNBridge'

/**
 * Set while the app handles a key that may move the focus, and while the focus is arriving. Keys that were typed in the
 * previous field come first.
 */
let held: { earlier: ForwardedKey[]; own: ForwardedKey[] } | undefined

function takeHeld() {
  const keys = [...(held?.earlier ?? []), ...(held?.own ?? [])]
  held = undefined
  return keys
}

/**
 * Keys typed right after one that leads to another field or saves the note belong to where the focus goes. They are
 * held until it is there, and then pressed in their order.
 */
export const typeAhead = {
  hold() {
    held ??= { earlier: [], own: [] }
  },
  /** Takes keys that were typed in the previous field. */
  receive(view: EditorView, keys: readonly ForwardedKey[]) {
    if (held) held.earlier.push(...keys)
    else for (const key of keys) pressKey(view, key)
  },
  release(view: EditorView) {
    // Another Tab among them holds the rest again.
    for (const key of takeHeld()) pressKey(view, key)
  },
  listen() {
    const take = (event: KeyboardEvent) => {
      const isLate = event.isTrusted && !document.hasFocus()
      if ((!held && !isLate) || event.isComposing || !checkIsTyped(event)) return
      event.preventDefault()
      event.stopImmediatePropagation()
      if (event.type !== 'keydown') return
      // On a slow computer, Safari may give the first key to the field that the focus has left.
      if (isLate) RNBridge.event('onTypeAhead', [describeKey(event)])
      else held?.own.push(describeKey(event))
    }
    document.addEventListener('keydown', take, true)
    // It follows even when the focus has moved since the key was pressed.
    document.addEventListener('keypress', take, true)
    window.addEventListener('blur', () => {
      const keys = takeHeld()
      if (keys.length > 0) RNBridge.event('onTypeAhead', keys)
    })
  },
}
