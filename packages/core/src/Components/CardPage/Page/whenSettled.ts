/** Milliseconds. Fonts and pictures that take longer appear while the page is already shown. */
const LONGEST_WAIT = 150

/** Resolves when the fonts and the quickly loaded pictures are in place. */
export function whenSettled() {
  // Forces a first layout, which makes the browser request the fonts.
  document.body.getBoundingClientRect()
  const pictures = [...document.images].map(image => image.decode().catch(() => {}))
  const timeout = new Promise(resolve => setTimeout(resolve, LONGEST_WAIT))
  return Promise.race([Promise.all([document.fonts.ready, ...pictures]), timeout])
}
