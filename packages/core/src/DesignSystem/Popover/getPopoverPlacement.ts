import { clamp } from '@core/Utils/clamp'
import type { AnchorLayout } from '../Anchor/useAnchorLayout'

export type VerticalAlignment = 'up' | 'down' | 'center'
export type HorizontalAlignment = 'left' | 'right'

type Size = { width: number; height: number }

type Input = {
  anchor: AnchorLayout
  content: Size
  window: Size
  /** Above or below the anchor, or beside it and vertically centred. */
  verticalAlignment?: VerticalAlignment
  /** The side towards which the panel extends. */
  horizontalAlignment?: HorizontalAlignment
  /** The distance from the anchor. */
  verticalOffset?: number
  horizontalOffset?: number
  /** The space to the window's edges. */
  margin?: number
}

type PopoverPlacement = {
  top: number
  left: number
  /** The available height on the chosen side; longer content must scroll. */
  maxHeight: number
  verticalAlignment: VerticalAlignment
  horizontalAlignment: HorizontalAlignment
}

/**
 * The position of a panel beside its anchor. It flips to the other side if it does not fit and there is more room, and
 * never leaves the window.
 */
export function getPopoverPlacement(input: Input): PopoverPlacement {
  const { anchor, content, window, verticalAlignment = 'down', horizontalAlignment = 'right' } = input
  const { verticalOffset = 0, horizontalOffset = 0, margin = 8 } = input
  const anchorRight = anchor.pageX + anchor.width
  const anchorBottom = anchor.pageY + anchor.height

  const isBeside = verticalAlignment === 'center'
  // Beside the anchor the panel starts at the anchor's end; otherwise they share an edge.
  const leftOf = {
    right: (isBeside ? anchorRight : anchor.pageX) + horizontalOffset,
    left: (isBeside ? anchor.pageX : anchorRight) - horizontalOffset - content.width,
  }
  const roomOf = {
    right: window.width - margin - leftOf.right,
    left: leftOf.left + content.width - margin,
  }
  const otherSide = horizontalAlignment === 'right' ? 'left' : 'right'
  const isTurned =
    roomOf[horizontalAlignment] < content.width && roomOf[otherSide] > roomOf[horizontalAlignment]
  const side = isTurned ? otherSide : horizontalAlignment
  const left = clamp(leftOf[side], margin, Math.max(margin, window.width - margin - content.width))

  if (isBeside) {
    const maxHeight = window.height - 2 * margin
    const height = Math.min(content.height, maxHeight)
    const top = anchor.pageY + anchor.height / 2 - height / 2
    return {
      top: clamp(top, margin, window.height - margin - height),
      left,
      maxHeight,
      verticalAlignment,
      horizontalAlignment: side,
    }
  }

  const room = {
    up: anchor.pageY - verticalOffset - margin,
    down: window.height - margin - anchorBottom - verticalOffset,
  }
  const otherWay = verticalAlignment === 'up' ? 'down' : 'up'
  const isFlipped = room[verticalAlignment] < content.height && room[otherWay] > room[verticalAlignment]
  const way = isFlipped ? otherWay : verticalAlignment
  const maxHeight = Math.max(0, room[way])
  const height = Math.min(content.height, maxHeight)
  const top = way === 'down' ? anchorBottom + verticalOffset : anchor.pageY - verticalOffset - height

  return {
    top: clamp(top, margin, Math.max(margin, window.height - margin - height)),
    left,
    maxHeight,
    verticalAlignment: way,
    horizontalAlignment: side,
  }
}
