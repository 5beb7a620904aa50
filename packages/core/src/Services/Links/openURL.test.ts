import { links } from '@core/Platform/Links'
import { SentryAdapter } from '../CrashReporting/SentryAdapter'
import { openURL } from './openURL'

test.each([
  ['https://tavo.example/terms', true],
  ['http://tavo.example', true],
  ['mailto:help@tavo.example', true],
  ['tel:+4930123456', true],
  ['javascript:alert(document.cookie)', false],
  ['data:text/html,<script>1</script>', false],
  ['file:///etc/passwd', false],
  [' javascript:alert(1)', false],
  ['', false],
])('%s is opened: %s', async (url, isOpened) => {
  jest.spyOn(console, 'error').mockReturnValue()
  const report = jest.spyOn(SentryAdapter, 'captureException').mockResolvedValue(undefined)
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  const openInApp = jest.spyOn(links, 'openInApp').mockResolvedValue()
  jest.spyOn(links, 'canOpen').mockResolvedValue(true)

  openURL(url)
  await new Promise(setImmediate)
  expect(open.mock.calls).toEqual(isOpened ? [[url]] : [])
  expect(openInApp).not.toHaveBeenCalled()
  expect(report.mock.calls.map(([, options]) => options)).toEqual(
    isOpened ? [] : [{ fingerprint: ['openURL'], extra: { url } }],
  )
  jest.restoreAllMocks()
})

test('an address that no other app opens is shown in this one only if it is a page', async () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  const openInApp = jest.spyOn(links, 'openInApp').mockResolvedValue()
  jest.spyOn(links, 'canOpen').mockResolvedValue(false)
  for (const url of ['https://tavo.example', 'tel:+4930123456', 'mailto:help@tavo.example']) openURL(url)
  await new Promise(setImmediate)
  expect(openInApp.mock.calls).toEqual([['https://tavo.example']])
  expect(open.mock.calls).toEqual([['tel:+4930123456'], ['mailto:help@tavo.example']])
  jest.restoreAllMocks()
})
