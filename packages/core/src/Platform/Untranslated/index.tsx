import type { Untranslated as Contract } from './types'

/** Phones translate no apps. */
export const Untranslated: Contract = ({ children }) => children
