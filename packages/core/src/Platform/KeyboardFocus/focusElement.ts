let movedAt = 0

/** When the app has last moved the focus, in milliseconds since 1970. */
export const getFocusMoveTime = () => movedAt

/**
 * Gives the keyboard to an element. Asked to focus a frame's element, Chrome first takes the focus back into the app's
 * own page. A key pressed at that moment reaches whichever frame comes first, such as a card behind the note's editor.
 * The focus of a window goes straight from frame to frame.
 */
export function focusElement(element: HTMLElement, options?: FocusOptions) {
  movedAt = performance.timeOrigin + performance.now()
  const { activeElement: holder } = document
  if (element instanceof HTMLIFrameElement && holder !== element) {
    // Otherwise Chrome would go on naming it as the focused element.
    if (holder instanceof HTMLElement && !(holder instanceof HTMLIFrameElement)) holder.blur()
    element.contentWindow?.focus()
    if (!options?.preventScroll) element.scrollIntoView({ block: 'nearest' })
  }
  // Safari gives no focus to the window of a frame that the user has not touched yet.
  if (document.activeElement !== element) element.focus(options)
}
