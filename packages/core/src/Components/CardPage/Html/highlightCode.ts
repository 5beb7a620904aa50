import hljs from 'highlight.js/lib/common'
import { changeStretches } from './changeStretches'
import { decodeEntities } from './decodeEntities'

const CODE_BLOCK = { start: /<pre><code class="language-[\w-]+">/g, end: /<\/code><\/pre>/ }
const LANGUAGE = /<pre><code class="language-([\w-]+)">/gi
const PARTS = /^(.*?language-([\w-]+)">)(.*)(<\/code><\/pre>)$/is

/** The common languages are here already. The others are many and heavy, so they come when a card needs one. */
async function loadLanguages(html: string) {
  const languages = [...html.matchAll(LANGUAGE)].map(([, language = '']) => language)
  if (!languages.every(hljs.getLanguage)) await import('highlight.js')
}

/** Colours code blocks. One in a language that is not known stays as it is. */
export async function highlightCode(html: string) {
  await loadLanguages(html)
  return changeStretches(html, CODE_BLOCK, block => {
    const [, start = '', language = '', code = '', end = ''] = PARTS.exec(block) ?? []
    if (!hljs.getLanguage(language)) return block
    return start + hljs.highlight(decodeEntities(code), { language }).value + end
  })
}
