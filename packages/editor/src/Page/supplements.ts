import type { Editor } from '@tiptap/core'
import type { Supplement, SupplementName } from '../Messages/Supplement'
import { RNBridge } from './RNBridge'
import { runScript } from './scriptKey'

/** The plugins that draw code and formulas. */
const PLUGINS: Record<SupplementName, string> = { code: 'lowlight', formulas: 'mathematics' }

const requested = new Set<SupplementName>()

/** Called for each code block and formula of the page. */
export function requestSupplement(name: SupplementName) {
  if (requested.has(name)) return
  requested.add(name)
  RNBridge.event('onRequestSupplement', name)
}

/** When a poor connection has lost it, the next code block or formula asks again. */
export function addSupplement(editor: Editor, name: SupplementName, supplement: Supplement | undefined) {
  if (!supplement) return void requested.delete(name)
  const style = document.createElement('style')
  style.textContent = supplement.css
  document.head.append(style)
  runScript(supplement.script)
  // Draws the text anew, since only a newly added plugin looks at what has not changed.
  const { plugins } = editor.state
  editor.unregisterPlugin(PLUGINS[name])
  editor.view.updateState(editor.state.reconfigure({ plugins }))
  editor.view.dispatch(editor.state.tr)
}
