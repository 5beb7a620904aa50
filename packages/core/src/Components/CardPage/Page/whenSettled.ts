/** Milliseconds. Fonts and pictures that take longer appear while the page is already shown. */
const LONGEST_WAIT = 150

/** Resolves when the page looks as it will, with its fonts and with pictures that come at once. */
export function whenSettled() {
  // Fonts are asked for by the first layout, not before.
  document.body.getBoundingClientRect()
  const pictures = [...document.images].map(image => image.decode().catch(() => {}))
  const timeout = new Promise(resolve => setTimeout(resolve, LONGEST_WAIT))
  return Promise.race([Promise.all([document.fonts.ready, ...pictures]), timeout])
}
