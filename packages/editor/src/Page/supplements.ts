import type { Editor } from '@tiptap/core'
import type { Supplement, SupplementName } from '../Messages/Supplement'
import { RNBridge } from './RNBridge'
import { runScript } from './scriptKey'

const requested = new Set<SupplementName>()

/** Called for each code block and formula of the page. */
export function requestSupplement(name: SupplementName) {
  if (requested.has(name)) return
  requested.add(name)
  RNBridge.event('onRequestSupplement', name)
}

/** If the supplement failed to load, the next code block or formula requests it again. */
export function addSupplement(editor: Editor, name: SupplementName, supplement: Supplement | undefined) {
  if (!supplement) return void requested.delete(name)
  const style = document.createElement('style')
  style.textContent = supplement.css
  document.head.append(style)
  runScript(supplement.script)
  if (name === 'code') {
    // Only a newly added plugin colours code that has not changed.
    const { plugins } = editor.state
    editor.unregisterPlugin('lowlight')
    editor.view.updateState(editor.state.reconfigure({ plugins }))
  }
  // Draws the formulas, and measures the page again, since drawn formulas are taller than their source.
  editor.view.dispatch(editor.state.tr)
}
