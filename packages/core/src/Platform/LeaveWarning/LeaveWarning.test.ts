/** @jest-environment jsdom */
import { LeaveWarning } from './index.web'

function checkIsHeld() {
  const event = new Event('beforeunload', { cancelable: true })
  window.dispatchEvent(event)
  return event.defaultPrevented
}

test('the page is held until its last listener has stopped', () => {
  const [stopFirst, stopSecond] = [LeaveWarning.listen(), LeaveWarning.listen()]
  stopFirst()
  expect(checkIsHeld()).toBe(true)
  stopSecond()
  expect(checkIsHeld()).toBe(false)
})
