import type { FC, ReactNode } from 'react'

/** Its buttons leave the focus where it is: the toolbar belongs to the text that is being written. */
export type KeepFocus = FC<{ children: ReactNode }>
