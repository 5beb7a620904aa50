import type { ReactNode } from 'react'

/**
 * Browsers run the frames of cards and editors in a separate process. Rendering this starts the process early, so that
 * the first card or field need not wait for it. It must stay until their frame is there: the process ends with its last
 * frame.
 */
export type FrameProcess = () => ReactNode
