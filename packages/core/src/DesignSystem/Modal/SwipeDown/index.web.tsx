import type { SwipeDown as Contract } from './types'

/** Browsers scroll with the same move. */
export const SwipeDown: Contract = ({ children }) => children
