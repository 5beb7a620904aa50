const RULE = /([^{}]+)\{([^{}]*)\}/g
const COMMENT = /\/\*[\s\S]*?\*\//g
const NAME = /[.#]([\w-]+)/g
const ATTRIBUTE = /\b(?:class|id)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]+))/gi
/** They dress the page as a whole, which is the reader's own choice here, or load something from elsewhere. */
const PAGE_NAMES = new Set([
  'card',
  'cloze',
  'nightMode',
  'night_mode',
  'mobile',
  'ios',
  'android',
  'mac',
  'win',
  'linux',
])
const LOADING = /[^;]*(?:url\s*\(|expression\s*\(|@import)[^;]*;?/gi

/** The style rules for the names that this text uses, as a style element, or nothing. */
export function selectStyles(css: string, html: string) {
  const names = new Set(
    [...html.matchAll(ATTRIBUTE)].flatMap(([, double, single, bare]) =>
      (double ?? single ?? bare ?? '').split(/\s+/),
    ),
  )
  if (!names.size) return ''
  const rules = [...css.replace(COMMENT, '').matchAll(RULE)].flatMap(([, selectors = '', body = '']) => {
    const used = selectors.split(',').filter(selector => {
      const mentioned = [...selector.matchAll(NAME)]
        .map(([, name = '']) => name)
        .filter(name => !PAGE_NAMES.has(name))
      return mentioned.length > 0 && mentioned.every(name => names.has(name)) && !/[<@]/.test(selector)
    })
    const declarations = body.replace(LOADING, '').replaceAll('<', '').trim()
    return used.length && declarations
      ? `${used.map(selector => selector.trim()).join(',')}{${declarations}}`
      : []
  })
  return rules.length ? `<style>${rules.join('')}</style>` : ''
}
