import type { FC, ReactNode } from 'react'

/** Lets a finger pull its content down, out of the window. A pull that is too short comes back. */
export type SwipeDown = FC<{ isEnabled: boolean; onComplete?: () => void; children: ReactNode }>
