import type { BrowserPage as Contract } from './types'

const never = () => () => {}

export const BrowserPage: Contract = {
  origin: null,
  measure: () => null,
  readLines: () => [],
  onContextMenu: never,
  onScroll: never,
  holdScroll: never,
  onClickOutside: never,
}
