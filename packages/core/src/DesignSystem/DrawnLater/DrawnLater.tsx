import { type ReactNode, useDeferredValue } from 'react'

/**
 * For parts that users need only a moment after the screen has opened. They are drawn after the rest, in small steps,
 * between which the app takes presses and letters.
 */
export const DrawnLater = ({ children }: { children: ReactNode }) => useDeferredValue(true, false) && children
