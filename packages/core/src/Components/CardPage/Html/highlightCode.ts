import hljs from 'highlight.js/lib/common'
import { decodeEntities } from './decodeEntities'

const CODE_BLOCK = /(<pre><code class="language-(\w+)">)([\s\S]*?)(<\/code><\/pre>)/g

/** Colours code blocks. One in a language that is not known stays as it is. */
export const highlightCode = (html: string) =>
  html.replace(CODE_BLOCK, (block: string, start: string, language: string, code: string, end: string) => {
    if (!hljs.getLanguage(language)) return block
    return start + hljs.highlight(decodeEntities(code), { language }).value + end
  })
