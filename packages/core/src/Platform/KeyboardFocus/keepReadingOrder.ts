/**
 * Milliseconds without movement before the rows are put in order. While the list scrolls or gets new rows, they
 * keep changing places.
 */
const PAUSE = 120

const getTop = (row: Element) => row.getBoundingClientRect().top

const checkIsPlaced = (row: Element | null) => row !== null && getComputedStyle(row).position === 'absolute'

/** The element that holds the rows: the only one that positions its children itself. */
function findRows(list: HTMLElement): HTMLElement | undefined {
  const scroller = Array.from(list.querySelectorAll<HTMLElement>('div')).find(
    element => getComputedStyle(element).overflowY === 'auto',
  )
  const parts = scroller?.firstElementChild?.children ?? []
  return Array.from(parts).find(
    (part): part is HTMLElement => part instanceof HTMLElement && checkIsPlaced(part.firstElementChild),
  )
}

/**
 * The recycling list reuses the elements of rows that have left the view, in any order. The Tab key and screen readers
 * follow the order of the elements, so it is restored here.
 */
function putInOrder(rows: HTMLElement) {
  const inOrder = [...rows.children].sort((one, other) => getTop(one) - getTop(other))
  if (inOrder.every((row, index) => row === rows.children[index])) return
  // Moving an element takes its focus, so the other rows move around the focused one.
  const focused = inOrder.findIndex(row => row.contains(document.activeElement))
  const anchor = inOrder[focused]
  inOrder.forEach((row, index) => {
    if (anchor && index < focused) rows.insertBefore(row, anchor)
    else if (row !== anchor) rows.append(row)
  })
}

export function keepReadingOrder(list: HTMLElement) {
  let timer: ReturnType<typeof setTimeout>
  const arrange = () => {
    const rows = findRows(list)
    if (rows) putInOrder(rows)
  }
  const wait = () => {
    clearTimeout(timer)
    timer = setTimeout(arrange, PAUSE)
  }
  const arrangeForTab = ({ key }: KeyboardEvent) => {
    if (key === 'Tab') arrange()
  }
  // Scroll events of inner elements don't bubble, but they can be captured.
  const options = { capture: true, passive: true }
  list.addEventListener('scroll', wait, options)
  list.addEventListener('keydown', arrangeForTab, true)
  // Reports the list's size at once, and again when the window has changed.
  const observer = new ResizeObserver(wait)
  observer.observe(list)
  return () => {
    clearTimeout(timer)
    observer.disconnect()
    list.removeEventListener('scroll', wait, options)
    list.removeEventListener('keydown', arrangeForTab, true)
  }
}
