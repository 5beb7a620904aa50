import type { Editor } from '@tiptap/core'
import { CODE_LANGUAGES } from '../../Generated/codeLanguages.generated'
import { RNBridge } from '../RNBridge'
import { runScript } from '../scriptKey'

declare global {
  /** Set by the script with the grammars. */
  var codeGrammars: typeof import('../codeGrammars') | undefined
}

let highlighter: typeof import('../codeGrammars').highlighter | undefined

/** Code stays plain until the grammars have come. */
export const codeHighlighter = {
  listLanguages: () => Object.keys(CODE_LANGUAGES),
  registered: (language: string) => highlighter?.registered(language) ?? false,
  highlight: (language: string, code: string) => highlighter?.highlight(language, code) ?? { children: [] },
  /** Trying all languages at every key would freeze the page, so code of an unknown language stays plain. */
  highlightAuto: () => ({ children: [] }),
}

let isRequested = false

/** Called for each code block of the page. */
export function requestGrammars() {
  if (isRequested) return
  isRequested = true
  RNBridge.event('onRequestGrammars')
}

/** Without a script, which a poor connection has lost, the next code block asks again. */
export function addGrammars(editor: Editor, script: string | undefined) {
  isRequested = script !== undefined
  if (!script) return
  runScript(script)
  highlighter = globalThis.codeGrammars?.highlighter
  // Colours the code anew, since only a newly added plugin looks at text that has not changed.
  const { plugins } = editor.state
  editor.unregisterPlugin('lowlight')
  editor.view.updateState(editor.state.reconfigure({ plugins }))
}
