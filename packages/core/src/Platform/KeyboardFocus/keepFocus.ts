/**
 * For a view whose buttons leave the focus to the text that the user writes. In browsers, a press would take it: what is
 * shown only with the focus would close, and could take the button away before the click arrives.
 */
export const KEEP_FOCUS: object = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
}
