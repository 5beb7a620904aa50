import { LIST_CONTAINER_CLASS } from '../classNames'
import { changeTree, createElement } from './changeTree'

/** Puts lists into a box that follows the text alignment as a whole, with bullets on the side where the text starts. */
export function adjustLists(html: string) {
  if (!/<[uo]l\b/i.test(html)) return html
  return changeTree(html, page => {
    for (const list of page.querySelectorAll('div > ul, div > ol')) {
      if (list.parentNode?.classList.contains(LIST_CONTAINER_CLASS)) continue
      list.replaceWith(
        createElement(`<div class="${LIST_CONTAINER_CLASS}" dir="auto">${list.outerHTML}</div>`),
      )
    }
  })
}
