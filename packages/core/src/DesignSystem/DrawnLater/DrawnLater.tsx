import { type ReactNode, useDeferredValue } from 'react'

/**
 * For parts of a screen that nobody needs at once. They are drawn after the rest, in small steps, between which the app
 * answers its user.
 */
export const DrawnLater = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children
