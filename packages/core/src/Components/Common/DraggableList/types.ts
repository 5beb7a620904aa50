import type { ReactElement } from 'react'

/** What a row is drawn from. */
export type DraggableRowInfo<Item> = {
  item: Item
  index: number
  /** The row follows the pointer. */
  isDragging: boolean
  /** Another row is held over this one and would go into it. */
  isDropTarget: boolean
  /** For the row's handle, when it is pressed, and for a long press: the row follows the pointer from now on. */
  onDragging?: () => void
  /** For the row's handle and the keyboard: one place up or down. */
  onMoveBy?: (step: -1 | 1) => void
}

export type RenderRow<Item> = (row: DraggableRowInfo<Item>) => ReactElement | null

export type RowMoves<Item> = {
  draggingEnabled?: boolean
  /** A long press on a row enables the dragging, and takes the row along at once. */
  isEnabledByRows?: boolean
  /** Rows change places only with those of their section, which stand together. */
  getSection?: (item: Item) => unknown
  /** The item takes the place of another. */
  onDragEnd?: (item: Item, place: Item) => void
  checkCanDropInto?: (item: Item, target: Item) => boolean
  onDropInto?: (item: Item, target: Item) => void
}
