const SPACE_ABOVE = 16

/** Scrolls this page only: the browser's `scrollIntoView` also scrolls the pages around the frame. */
export function scrollToElement(element: Element, block: 'start' | 'nearest' = 'start') {
  const { top, bottom } = element.getBoundingClientRect()
  const isCalm = window.matchMedia('(prefers-reduced-motion: reduce)').matches
  const hidden = bottom - window.innerHeight
  const distance = block === 'start' || top < 0 ? top - SPACE_ABOVE : Math.min(top, Math.max(hidden, 0))
  window.scrollBy({ top: distance, behavior: isCalm ? 'auto' : 'smooth' })
}
