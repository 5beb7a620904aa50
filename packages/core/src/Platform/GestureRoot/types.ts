import type { FC, ReactNode } from 'react'

/** The providers that gestures and the on-screen keyboard need around the app. */
export type GestureRoot = FC<{ children: ReactNode }>
