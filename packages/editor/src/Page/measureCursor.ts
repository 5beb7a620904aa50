import type { CursorReport } from '../Messages/BridgeMessage'

/** Undefined when the page has no caret. */
export function measureCursor(): CursorReport | undefined {
  const selection = window.getSelection()
  const anchor = selection?.anchorNode
  const holder = anchor instanceof Element ? anchor : anchor?.parentElement
  if (!selection || !holder) return undefined

  const range = selection.rangeCount > 0 ? selection.getRangeAt(0) : undefined
  return {
    y: holder.getBoundingClientRect().top,
    selection: { text: range?.toString() ?? '', start: range?.startOffset ?? 0, end: range?.endOffset ?? 0 },
  }
}
