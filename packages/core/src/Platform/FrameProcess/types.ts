import type { ReactNode } from 'react'

/**
 * Browsers run the frames of cards in a separate process. Rendering this starts the process early, so that the first card
 * need not wait for it. The process stays for a moment after this has gone, since it would end before the card's frame is
 * there.
 */
export type FrameProcess = () => ReactNode
