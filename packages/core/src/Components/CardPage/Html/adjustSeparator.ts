import { changeTree, createElement } from './changeTree'

/** Some presets draw a picture between question and answer. */
export function adjustSeparator(html: string, separatorImageUrl?: string | null) {
  if (!separatorImageUrl) return html
  const image = createElement('<img id="answer-svg">')
  image.setAttribute('src', separatorImageUrl)
  return changeTree(html, page => {
    page.getElementById('answer')?.replaceWith(image)
  })
}
