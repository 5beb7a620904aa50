import { createElement, parseHtml } from './parseHtml'

/** Some presets draw a picture between question and answer. */
export function adjustSeparator(html: string, separatorImageUrl?: string | null) {
  if (!separatorImageUrl) return html

  const page = parseHtml(html)
  const image = createElement('<img id="answer-svg">')
  image.setAttribute('src', separatorImageUrl)
  page.getElementById('answer')?.replaceWith(image)
  return page.toString()
}
