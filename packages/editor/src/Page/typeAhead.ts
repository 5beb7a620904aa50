import type { EditorView } from '@tiptap/pm/view'
import type { TypedAhead } from '../Messages/BridgeMessage'
import { checkIsTyped } from './checkIsTyped'
import { describeKey } from './describeKey'
import { pressKey } from './pressKey'
import { RNBridge } from './RNBridge'

/**
 * Set while the app handles a key that may move the focus, and while the focus is arriving. Keys that were typed in the
 * previous field come first.
 */
let held: { earlier: TypedAhead[]; own: TypedAhead[] } | undefined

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
  receive(view: EditorView, keys: readonly TypedAhead[]) {
    if (held) held.earlier.push(...keys)
    else for (const key of keys) pressKey(view, key)
  },
  release(view: EditorView) {
    // Another Tab among them holds the rest again.
    for (const key of takeHeld()) pressKey(view, key)
  },
  listen() {
    const take = (event: KeyboardEvent | InputEvent, typed?: TypedAhead) => {
      const isLate = event.isTrusted && !document.hasFocus()
      if ((!held && !isLate) || event.isComposing) return
      event.preventDefault()
      event.stopImmediatePropagation()
      if (typed === undefined) return
      // On a slow computer, Safari may give the first key to the field that the focus has left.
      if (isLate) RNBridge.event('onTypeAhead', [typed])
      else held?.own.push(typed)
    }
    const takeKey = (event: KeyboardEvent) => {
      if (checkIsTyped(event)) take(event, event.type === 'keydown' ? describeKey(event) : undefined)
    }
    document.addEventListener('keydown', takeKey, true)
    // It follows even when the focus has moved since the key was pressed.
    document.addEventListener('keypress', takeKey, true)
    document.addEventListener(
      'beforeinput',
      event => {
        if (event.inputType === 'insertText' && event.data) take(event, event.data)
      },
      true,
    )
    window.addEventListener('blur', () => {
      const keys = takeHeld()
      if (keys.length > 0) RNBridge.event('onTypeAhead', keys)
    })
  },
}
