import type { FC, ReactNode } from 'react'

/** A row that is dragged to the left to show what it hides at its right edge. */
export type SwipeableRow = FC<{
  children: ReactNode
  actionsWidth: number
  /** Called only while the actions can be seen. `close` takes the row back to its place. */
  renderActions: (close: () => void) => ReactNode
}>
