import type { GestureRoot as Contract } from './types'

/** Browsers need nothing. */
export const GestureRoot: Contract = ({ children }) => children
