import type { FC, ReactNode } from 'react'

/** Lets the user pull the content down to close it. After a short pull it slides back. */
export type SwipeDown = FC<{ isEnabled: boolean; onComplete?: () => void; children: ReactNode }>
