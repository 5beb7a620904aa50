import hljs from 'highlight.js/lib/core'
import { all, createLowlight } from 'lowlight'

let highlighter: ReturnType<typeof createLowlight> | undefined

/** Created for the first code block: loading nearly two hundred grammars takes a while, and most notes hold no code. */
function getHighlighter() {
  highlighter ??= createLowlight(all)
  return highlighter
}

export const codeHighlighter = {
  listLanguages: () => Object.keys(all),
  registered: (language: string) => getHighlighter().registered(language),
  highlight: (language: string, code: string) => getHighlighter().highlight(language, code),
  /** Trying all languages at every key would freeze the page, so code of an unknown language stays plain. */
  highlightAuto: () => ({ children: [] }),
}

export const checkIsKnownLanguage = (language: string) => Object.hasOwn(all, language)

let names: ReadonlyMap<string, string> | undefined

/** The names of the languages by their identifiers. */
export function getLanguageNames() {
  names ??= new Map(
    Object.entries(all).map(([language, define]) => [language, define(hljs).name ?? language]),
  )
  return names
}
