import type { EditorPageOptions } from './EditorPageOptions'
import { RNEditor } from './RNEditor'
import { takeScriptKey } from './scriptKey'

export function init(options: EditorPageOptions) {
  takeScriptKey()
  return new RNEditor(options)
}
