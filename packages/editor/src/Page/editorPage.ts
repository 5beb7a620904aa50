import type { EditorPageOptions } from './EditorPageOptions'
import { RNEditor } from './RNEditor'

export function init(options: EditorPageOptions) {
  // A style in a note could read the key that lets scripts run from either of them.
  for (const holder of document.querySelectorAll('script, meta[http-equiv]')) holder.remove()
  return new RNEditor(options)
}
