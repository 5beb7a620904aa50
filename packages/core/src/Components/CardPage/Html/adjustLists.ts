import { LIST_CONTAINER_CLASS } from '../classNames'
import { changeTree, createElement } from './changeTree'

/** Puts lists into a box, in which they stand as a whole where the text is aligned, bullets on the side it starts. */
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
