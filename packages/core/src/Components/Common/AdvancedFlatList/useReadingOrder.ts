import { getWebElement } from '@core/DesignSystem/Anchor/getWebElement'
import { type RefObject, useEffect } from 'react'
import type { View } from 'react-native'

/** After the last movement, in milliseconds: while the list scrolls its rows change places all the time. */
const PAUSE = 120

const getTop = (row: Element) => row.getBoundingClientRect().top

const checkIsPlaced = (row: Element | null) => row !== null && getComputedStyle(row).position === 'absolute'

/** The element that holds the rows: it alone places its children by itself. */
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
 * The recycling list gives a row that has left one end to the note that comes in at the other, and leaves it where
 * it was in the page. The Tab key and screen readers follow the page, so the rows are put in their order again.
 */
function putInOrder(rows: HTMLElement) {
  const inOrder = [...rows.children].sort((one, other) => getTop(one) - getTop(other))
  if (inOrder.every((row, index) => row === rows.children[index])) return
  // A row that is moved loses the keyboard, so the others move around the one that has it.
  const focused = inOrder.findIndex(row => row.contains(document.activeElement))
  const anchor = inOrder[focused]
  inOrder.forEach((row, index) => {
    if (anchor && index < focused) rows.insertBefore(row, anchor)
    else if (row !== anchor) rows.append(row)
  })
}

/** Keeps the rows of a recycling list in the order in which people see them. Phones read by place. */
export function useReadingOrder(listRef: RefObject<View | null>) {
  useEffect(() => {
    const list = getWebElement(listRef.current)
    if (!list) return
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
    return () => {
      clearTimeout(timer)
      list.removeEventListener('scroll', wait, options)
      list.removeEventListener('keydown', arrangeForTab, true)
    }
  }, [listRef])
}
