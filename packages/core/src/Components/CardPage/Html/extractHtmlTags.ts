type Handlers = readonly RegExp[]
type Placeholder = { mark: string; html: string }

export const codeBlockHandlers: Handlers = [
  /<pre\b[^>]*>[\s\S]*?<\/pre>/gi,
  /<code\b[^>]*>[\s\S]*?<\/code>/gi,
]
/** Tags that a text speaks of, such as "&lt;font color=red&gt;". */
export const encodedTagHandlers: Handlers = [/&lt;\/?[a-z][\s\S]*?&gt;/gi]

/** Takes stretches out of a text and leaves a mark in place of each. */
export function extractAllHtmlTags(html: string, handlerSets: readonly Handlers[]) {
  const placeholders: Placeholder[] = []
  const processedHtml = handlerSets.flat().reduce(
    (text, pattern) =>
      text.replace(pattern, stretch => {
        // Characters for private use: no keyboard and no step of the pipeline writes them.
        const mark = `\uE0F0${placeholders.length}\uE0F1`
        placeholders.push({ mark, html: stretch })
        return mark
      }),
    html,
  )
  return { processedHtml, placeholders }
}

/** Puts the stretches back. A later one may hold the mark of an earlier one, so they go in from the last on. */
export const restoreAllHtmlTags = (html: string, placeholders: readonly Placeholder[]) =>
  placeholders.reduceRight((text, { mark, html: stretch }) => text.replace(mark, () => stretch), html)

/** Changes a text and leaves its code blocks as they are. */
export function changeOutsideCode(html: string, change: (html: string) => string) {
  const { processedHtml, placeholders } = extractAllHtmlTags(html, [codeBlockHandlers])
  return restoreAllHtmlTags(change(processedHtml), placeholders)
}
