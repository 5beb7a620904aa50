/** For frames that fill their place and show a page of the app's own. */
export const FRAME_STYLE = {
  display: 'block',
  width: '100%',
  height: '100%',
  border: 0,
  // In another scheme than the page inside, the browser would paint a white ground.
  colorScheme: 'light',
} as const
