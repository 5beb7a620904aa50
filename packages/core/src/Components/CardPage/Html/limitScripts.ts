import { type AnyNode, type Options, parse } from 'acorn'
import { CHECK_TIME } from '../Page/timeLimit'
import { decodeEntities } from './decodeEntities'
import { extractAllHtmlTags, restoreAllHtmlTags } from './extractHtmlTags'

const SCRIPT_ELEMENT = { start: /<script\b[^<>]*>/gi, end: /<\/script\b/ }
const TAG = /<[a-z](?:"[^"]*"|'[^']*'|[^"'<>])*>/gi
const HANDLER = /(\son[a-z]+\s*=\s*)("[^"]*"|'[^']*'|[^\s"'>]+)/gi

const LOOP = /^(For|While|DoWhile)/
const FUNCTION = /Function/

/**
 * The child nodes in the order of the text. Where a short form such as "{ a = 1 }" lists a child twice, the longer one
 * comes first.
 */
const getChildren = (node: AnyNode): AnyNode[] =>
  Object.values(node)
    .flat()
    .filter(value => typeof value?.type === 'string')
    .sort((one, other) => one.start - other.start || other.end - one.end)

/** The first statement after directives such as "use strict", which count only at the start. */
const getFirstStep = (node: AnyNode) =>
  FUNCTION.test(node.type) && 'body' in node && 'type' in node.body && node.body.type === 'BlockStatement'
    ? node.body.body.find(statement => !('directive' in statement))
    : undefined

/** Makes a script check the time at each turn of a loop and each call of a function. */
function limitScript(script: string, options: Partial<Options>) {
  const firstSteps = new Set<AnyNode>()

  const write = (node: AnyNode): string => {
    const firstStep = getFirstStep(node)
    if (firstStep) firstSteps.add(firstStep)
    let text = ''
    let end = node.start
    for (const child of getChildren(node)) {
      if (child.start < end) continue
      text += script.slice(end, child.start) + writeChild(child, node)
      end = child.end
    }
    return text + script.slice(end, node.end)
  }
  const writeChild = (child: AnyNode, parent: AnyNode) => {
    const text = write(child)
    if (firstSteps.has(child)) return `${CHECK_TIME}();${text}`
    if (!('body' in parent) || parent.body !== child) return text
    if (LOOP.test(parent.type)) return `{${CHECK_TIME}();${text}}`
    return 'expression' in parent && parent.expression === true ? `(${CHECK_TIME}(),${text})` : text
  }

  try {
    return write(parse(script, { ecmaVersion: 'latest', ...options }))
  } catch {
    // Not JavaScript: templates and data use script elements too.
    return script
  }
}

function limitElement(element: string) {
  const start = element.indexOf('>') + 1
  const end = element.lastIndexOf('<')
  const sourceType = /\btype\s*=\s*["']?module\b/i.test(element.slice(0, start)) ? 'module' : 'script'
  return element.slice(0, start) + limitScript(element.slice(start, end), { sourceType }) + element.slice(end)
}

function limitHandler(attribute: string, name: string, value: string) {
  const script = decodeEntities(value.replace(/^(["'])(.*)\1$/s, '$2'))
  const limited = limitScript(script, { allowReturnOutsideFunction: true })
  if (limited === script) return attribute
  return `${name}"${limited.replaceAll('&', '&amp;').replaceAll('"', '&quot;')}"`
}

/** Stops card scripts that would never end. Most browsers run them in the app's own process, which would freeze. */
export function limitScripts(html: string) {
  const { processedHtml, placeholders } = extractAllHtmlTags(html, [[SCRIPT_ELEMENT]])
  const limited = processedHtml.replace(TAG, tag => tag.replace(HANDLER, limitHandler))
  return restoreAllHtmlTags(limited, placeholders.map(limitElement))
}
