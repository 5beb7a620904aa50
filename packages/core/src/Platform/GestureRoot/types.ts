import type { FC, ReactNode } from 'react'

/** What gestures and the on-screen keyboard need around the app. */
export type GestureRoot = FC<{ children: ReactNode }>
