import type { KeepFocus as Contract } from './types'

/** On phones a press takes no focus. */
export const KeepFocus: Contract = ({ children }) => children
