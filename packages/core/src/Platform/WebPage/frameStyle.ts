/** For frames that fill their parent with a page of the app itself. */
export const FRAME_STYLE = {
  display: 'block',
  width: '100%',
  height: '100%',
  border: 0,
  // Must match the page inside: otherwise the browser paints a white background.
  colorScheme: 'light',
} as const
