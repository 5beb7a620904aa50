import type { ReactElement } from 'react'

/** What a row gets to render itself. */
export type DraggableRowInfo<Item> = {
  item: Item
  index: number
  /** True while the row follows the pointer. */
  isDragging: boolean
  /** True while the dragged row is over this one and would go into it. */
  isDropTarget: boolean
  /** For the row's handle and its long press: the row follows the pointer from now on. */
  onDragging?: () => void
  /** For the row's handle: moves the row up or down by one place. */
  onMoveBy?: (step: -1 | 1) => void
}

export type RenderRow<Item> = (row: DraggableRowInfo<Item>) => ReactElement | null

export type RowMoves<Item> = {
  draggingEnabled?: boolean
  /** A long press on a row enables dragging and starts it at once. */
  isEnabledByRows?: boolean
  /** Rows can change places only within their section, whose rows are adjacent. */
  getSection?: (item: Item) => unknown
  /** Called when the user has moved `item` to where `place` was. */
  onDragEnd?: (item: Item, place: Item) => void
  checkCanDropInto?: (item: Item, target: Item) => boolean
  onDropInto?: (item: Item, target: Item) => void
}
