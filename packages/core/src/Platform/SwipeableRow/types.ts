import type { FC, ReactNode } from 'react'

/** A row that the user swipes to the left to show its actions. */
export type SwipeableRow = FC<{
  children: ReactNode
  actionsWidth: number
  /** Called only while the actions are visible. `close` moves the row back. */
  renderActions: (close: () => void) => ReactNode
}>
