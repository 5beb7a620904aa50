import type { ReactNode } from 'react'

/**
 * Cards and editors stand in frames that get a process of their own from the browser. While this is drawn, that process
 * runs already, and the first card or field does not wait for it.
 */
export type FrameProcess = () => ReactNode
