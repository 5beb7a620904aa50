/** @jest-environment jsdom */
import './index.web'

test('where the browser blocks the storage, leaving the page and coming back cause no error', () => {
  const onError = jest.fn()
  window.addEventListener('error', onError)
  jest.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('', 'SecurityError')
  })
  window.dispatchEvent(new Event('pagehide'))
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }))
  expect(onError).not.toHaveBeenCalled()
})
