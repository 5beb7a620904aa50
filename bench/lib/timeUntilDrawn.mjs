/** The moment of the next click, by a clock that all frames of the page share. */
const waitForClick = page =>
  page.evaluate(
    () =>
      new Promise(resolve => {
        const note = ({ timeStamp }) => resolve(performance.timeOrigin + timeStamp)
        window.addEventListener('click', note, { capture: true, once: true })
      }),
  )

/** The moment at which a new element is drawn. */
const waitForElement = (page, selector) =>
  page.evaluate(
    awaited =>
      new Promise(resolve => {
        const look = () => {
          const isThere = [...document.querySelectorAll(awaited)].some(element =>
            element.checkVisibility({ opacityProperty: true }),
          )
          if (!isThere) return requestAnimationFrame(look)
          // The task after this callback runs when the frame has been drawn.
          const { port1, port2 } = new MessageChannel()
          port1.onmessage = () => resolve(performance.timeOrigin + performance.now())
          port2.postMessage(undefined)
        }
        window.addEventListener('click', () => requestAnimationFrame(look), { capture: true, once: true })
      }),
    selector,
  )

/** The moment at which the next card is drawn. Each card has a frame of its own, and only the visible one is active. */
async function watchForNextCard(page) {
  const stage = page.locator('iframe[title="CardView"]').contentFrame().locator('body')
  // Wrapped in an object, so that `await` waits only until the watch has begun.
  const watch = await stage.evaluateHandle(body => {
    const getCard = () => body.querySelector('iframe:not([inert])')
    const previous = getCard()
    const drawnAt = new Promise(resolve => {
      const look = () => {
        const card = getCard()
        if (!card || card === previous) return requestAnimationFrame(look)
        const { port1, port2 } = new MessageChannel()
        port1.onmessage = () => resolve(performance.timeOrigin + performance.now())
        port2.postMessage(undefined)
      }
      requestAnimationFrame(look)
    })
    return { drawnAt }
  })
  return () => watch.evaluate(({ drawnAt }) => drawnAt)
}

/** Milliseconds from a click to the frame that shows its result: the next card or an element. */
export async function timeUntilDrawn(page, click, { selector, isNextCard = false }) {
  const waitUntilDrawn = isNextCard ? await watchForNextCard(page) : () => waitForElement(page, selector)
  const [clickedAt, drawnAt] = await Promise.all([waitForClick(page), waitUntilDrawn(), click()])
  return drawnAt - clickedAt
}
