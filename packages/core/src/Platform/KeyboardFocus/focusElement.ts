/**
 * Gives the keyboard to an element. Asked to focus a frame's element, Chrome goes on naming it as the focused one after
 * the user has pressed into another frame, and a closing sheet would return the focus to the wrong text. It forgets the
 * focus of a frame's window.
 */
export function focusElement(element: HTMLElement, options?: FocusOptions) {
  // The window of a frame would take the focus under another screen, too.
  if (element.closest('[inert]')) return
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
