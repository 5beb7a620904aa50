import type { EditorPageOptions } from './EditorPageOptions'
import { RNEditor } from './RNEditor'

export const init = (options: EditorPageOptions) => new RNEditor(options)
