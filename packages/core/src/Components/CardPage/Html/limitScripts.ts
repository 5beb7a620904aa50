import { type AnyNode, type Options, parse } from 'acorn'
import { CHECK_TIME } from '../Page/timeLimit'
import { decodeEntities } from './decodeEntities'
import { extractAllHtmlTags, restoreAllHtmlTags } from './extractHtmlTags'

const SCRIPT_ELEMENT = { start: /<script\b[^<>]*>/gi, end: /<\/script\b/ }
const TAG = /<[a-z](?:"[^"]*"|'[^']*'|[^"'<>])*>/gi
const HANDLER = /(\son[a-z]+\s*=\s*)("[^"]*"|'[^']*'|[^\s"'>]+)/gi

const LOOP = /^(For|While|DoWhile)/
const FUNCTION = /Function/

/** In their order in the text. Where a short form such as "{ a = 1 }" names a child twice, the longer comes first. */
const getChildren = (node: AnyNode): AnyNode[] =>
  Object.values(node)
    .flat()
    .filter(value => typeof value?.type === 'string')
    .sort((one, other) => one.start - other.start || other.end - one.end)

/** What a function does first. A directive such as "use strict" counts only before it. */
const getFirstStep = (node: AnyNode) =>
  FUNCTION.test(node.type) && 'body' in node && 'type' in node.body && node.body.type === 'BlockStatement'
    ? node.body.body.find(statement => !('directive' in statement))
    : undefined

/** Lets a script look at the clock at each turn of a loop and each call of a function. */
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
    // Templates and data stand in script elements as well.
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

/**
 * Ends the scripts of a card that would never end by themselves. Most browsers run them in the process of the app,
 * which would stand still with them.
 */
export function limitScripts(html: string) {
  const { processedHtml, placeholders } = extractAllHtmlTags(html, [[SCRIPT_ELEMENT]])
  const limited = processedHtml.replace(TAG, tag => tag.replace(HANDLER, limitHandler))
  return restoreAllHtmlTags(limited, placeholders.map(limitElement))
}
