import { CODE_LANGUAGES } from '../../Generated/codeLanguages.generated'

declare global {
  /** Set by the script with the grammars. */
  var codeGrammars: typeof import('../codeGrammars') | undefined
}

/** Code stays plain until the grammars have come. */
export const codeHighlighter = {
  listLanguages: () => Object.keys(CODE_LANGUAGES),
  registered: (language: string) => globalThis.codeGrammars?.highlighter.registered(language) ?? false,
  highlight: (language: string, code: string) =>
    globalThis.codeGrammars?.highlighter.highlight(language, code) ?? { children: [] },
  /** Trying all languages at every key would freeze the page, so code of an unknown language stays plain. */
  highlightAuto: () => ({ children: [] }),
}
