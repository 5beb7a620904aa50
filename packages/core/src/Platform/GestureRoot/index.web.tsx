import type { GestureRoot as Contract } from './types'

/** Browsers need no wrapper. */
export const GestureRoot: Contract = ({ children }) => children
