/** @jest-environment jsdom */
import { LeaveWarning } from './index.web'

function checkIsHeld() {
  const event = new Event('beforeunload', { cancelable: true })
  Object.defineProperty(event, 'returnValue', { value: '', writable: true })
  window.dispatchEvent(event)
  // Older and newer browsers ask for different signs.
  expect(event.defaultPrevented).toBe(Boolean(event.returnValue))
  return event.defaultPrevented
}

test('the page is held until its last listener has stopped', () => {
  const [stopFirst, stopSecond] = [LeaveWarning.listen(), LeaveWarning.listen()]
  stopFirst()
  expect(checkIsHeld()).toBe(true)
  stopSecond()
  expect(checkIsHeld()).toBe(false)
})
