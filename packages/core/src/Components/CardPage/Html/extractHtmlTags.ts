import { changeStretches } from './changeStretches'

type Handlers = readonly { start: RegExp; end: RegExp }[]

export const codeBlockHandlers: Handlers = [
  { start: /<pre\b[^<>]*>/gi, end: /<\/pre>/ },
  { start: /<code\b[^<>]*>/gi, end: /<\/code>/ },
]
/** Escaped tags that are part of the text, such as "&lt;font color=red&gt;". */
export const encodedTagHandlers: Handlers = [{ start: /&lt;\/?[a-z]/gi, end: /&gt;/ }]

/** Marks are private-use characters, which keyboards cannot type. A card that contains the first anyway loses it. */
const MARK_START = '\uE0F0'
const MARK = /\uE0F0(\d+)\uE0F1/g

/** Takes all parts between the given starts and ends out of a text, and leaves a mark in place of each. */
export function extractAllHtmlTags(html: string, handlerSets: readonly Handlers[]) {
  const placeholders: string[] = []
  const processedHtml = handlerSets
    .flat()
    .reduce(
      (text, handler) =>
        changeStretches(text, handler, stretch => `${MARK_START}${placeholders.push(stretch) - 1}\uE0F1`),
      html.replaceAll(MARK_START, ''),
    )
  return { processedHtml, placeholders }
}

/** Puts the parts back in place of their marks, which may also stand within other parts. */
export const restoreAllHtmlTags = (html: string, placeholders: readonly string[]): string =>
  html.replace(MARK, (_, index: string) =>
    restoreAllHtmlTags(placeholders[Number(index)] ?? '', placeholders),
  )

/** Changes a text and leaves its code blocks as they are. */
export function changeOutsideCode(html: string, change: (html: string) => string) {
  const { processedHtml, placeholders } = extractAllHtmlTags(html, [codeBlockHandlers])
  return restoreAllHtmlTags(change(processedHtml), placeholders)
}
