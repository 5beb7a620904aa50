import hljs from 'highlight.js/lib/common'
import { changeStretches } from './changeStretches'
import { decodeEntities } from './decodeEntities'

const CODE_BLOCK = { start: /<pre><code class="language-\w+">/g, end: /<\/code><\/pre>/ }
const PARTS = /^(.*?language-(\w+)">)(.*)(<\/code><\/pre>)$/is

/** Colours code blocks. One in a language that is not known stays as it is. */
export const highlightCode = (html: string) =>
  changeStretches(html, CODE_BLOCK, block => {
    const [, start = '', language = '', code = '', end = ''] = PARTS.exec(block) ?? []
    if (!hljs.getLanguage(language)) return block
    return start + hljs.highlight(decodeEntities(code), { language }).value + end
  })
