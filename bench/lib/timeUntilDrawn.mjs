/**
 * Milliseconds from a click to the frame that shows what it brings: an element that matches `selector`, or the
 * next card when the page of cards reports that it is `shown`.
 */
export async function timeUntilDrawn(page, click, { selector, isNextCard = false }) {
  const time = page.evaluate(
    options =>
      new Promise(resolve => {
        let clickedAt
        let isCardShown = false
        const checkIsThere = () =>
          options.isNextCard
            ? isCardShown
            : [...document.querySelectorAll(options.selector)].some(element => element.checkVisibility())
        const look = () => {
          if (!checkIsThere()) return requestAnimationFrame(look)
          // The task after this callback runs when the frame has been drawn.
          const { port1, port2 } = new MessageChannel()
          port1.onmessage = () => {
            window.removeEventListener('message', receive)
            resolve(performance.now() - clickedAt)
          }
          port2.postMessage(undefined)
        }
        const receive = ({ data }) => {
          if (clickedAt !== undefined && String(data).includes('"type":"shown"')) isCardShown = true
        }
        const start = ({ timeStamp }) => {
          clickedAt = timeStamp
          requestAnimationFrame(look)
        }
        window.addEventListener('message', receive)
        window.addEventListener('click', start, { capture: true, once: true })
      }),
    { selector, isNextCard },
  )
  const [milliseconds] = await Promise.all([time, click()])
  return milliseconds
}
