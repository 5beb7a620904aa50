import { SIDE_IDS } from '../classNames'
import type { CardPageSettings } from './CardPageSettings'

/** Tells screen readers the language of each side, and names its pictures. */
export function describeCard({ names, languages }: CardPageSettings) {
  document.documentElement.lang = names.language
  for (const side of ['front', 'back'] as const) {
    const content = document.getElementById(SIDE_IDS[side].content)
    if (content && languages[side]) content.lang = languages[side]
  }
  for (const picture of document.querySelectorAll('img:not([alt]), .io_svg svg')) {
    picture.setAttribute('role', 'img')
    picture.setAttribute('aria-label', names.picture)
  }
}
