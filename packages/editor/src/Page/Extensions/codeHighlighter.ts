import { LONGEST_COLORED_CODE, LONGEST_COLORING_MS } from '@rules/limits'
import { CODE_LANGUAGES } from '../../Generated/codeLanguages.generated'

declare global {
  /** Set by the script with the grammars. */
  var codeGrammars: typeof import('../codeGrammars') | undefined
}

const PLAIN = { children: [] }

let end: number | undefined

/** The page is frozen while it colours all of its code, which it does at each key in a code block. */
function checkHasTime() {
  if (end === undefined) {
    end = performance.now() + LONGEST_COLORING_MS
    setTimeout(() => {
      end = undefined
    })
  }
  return performance.now() < end
}

/** Code stays plain until the grammars have come. */
export const codeHighlighter = {
  listLanguages: () => Object.keys(CODE_LANGUAGES),
  registered: (language: string) => globalThis.codeGrammars?.highlighter.registered(language) ?? false,
  highlight(language: string, code: string) {
    if (code.length > LONGEST_COLORED_CODE || !checkHasTime()) return PLAIN
    return globalThis.codeGrammars?.highlighter.highlight(language, code) ?? PLAIN
  },
  /** Trying all languages at every key would freeze the page, so code of an unknown language stays plain. */
  highlightAuto: () => PLAIN,
}
