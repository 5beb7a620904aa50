import { setTimeout } from 'node:timers/promises'

/** Types into a field and returns the milliseconds from each key to the frame that shows its letter. */
export async function timeKeys(page, field, text) {
  await field.focus()
  const delays = await field.evaluateHandle(() => {
    const list = []
    const note = ({ timeStamp }) =>
      requestAnimationFrame(() => {
        // The task after this callback runs when the frame has been drawn.
        const { port1, port2 } = new MessageChannel()
        port1.onmessage = () => list.push(performance.now() - timeStamp)
        port2.postMessage(undefined)
      })
    document.addEventListener('keydown', note, true)
    return list
  })
  for (const letter of text) {
    await page.keyboard.press(letter === ' ' ? 'Space' : letter)
    await setTimeout(80)
  }
  await setTimeout(200)
  return delays.jsonValue()
}
