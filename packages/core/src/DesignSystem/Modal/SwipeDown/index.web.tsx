import type { SwipeDown as Contract } from './types'

/** Browsers use the same gesture for scrolling. */
export const SwipeDown: Contract = ({ children }) => children
