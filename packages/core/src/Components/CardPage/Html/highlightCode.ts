import { LONGEST_COLORED_CODE, LONGEST_COLORING_MS } from '@rules/limits'
import hljs from 'highlight.js/lib/common'
import { changeStretches } from './changeStretches'
import { decodeSigns } from './decodeSigns'

const CODE_BLOCK = { start: /<pre><code class="language-[\w-]+">/g, end: /<\/code><\/pre>/ }
const LANGUAGE = /<pre><code class="language-([\w-]+)">/gi
const PARTS = /^(.*?language-([\w-]+)">)(.*)(<\/code><\/pre>)$/is

/** The common languages are bundled. The others are large and load when a card needs them. */
async function loadLanguages(html: string) {
  const languages = [...html.matchAll(LANGUAGE)].map(([, language = '']) => language)
  if (!languages.every(hljs.getLanguage)) await import('highlight.js')
}

/** Colours code blocks. Those in an unknown language stay as they are, and so do those that are too long. */
export async function highlightCode(html: string) {
  await loadLanguages(html)
  const deadline = performance.now() + LONGEST_COLORING_MS
  return changeStretches(html, CODE_BLOCK, block => {
    const [, start = '', language = '', source = '', end = ''] = PARTS.exec(block) ?? []
    const code = decodeSigns(source)
    const isTooLong = code.length > LONGEST_COLORED_CODE || performance.now() > deadline
    if (isTooLong || !hljs.getLanguage(language)) return block
    return start + hljs.highlight(code, { language }).value + end
  })
}
