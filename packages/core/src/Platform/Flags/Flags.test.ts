import { detectPlatform } from './detectPlatform'
import { getPreviewedDevice } from './getPreviewedDevice'

const AGENTS = {
  iPhone:
    'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.5 Mobile/15E148 Safari/604.1',
  Mac: 'Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.4 Safari/605.1.15',
  Windows:
    'Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/126.0.0.0 Safari/537.36 Edg/126.0.0.0',
  Android:
    'Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/126.0.0.0 Mobile Safari/537.36',
}

const inBrowser = {
  hasDocument: true,
  userAgent: AGENTS.Mac,
  touchPoints: 0,
  protocol: 'https:',
  previewedDevice: null,
}

test.each([
  [{}, { isMacOS: true, isWebMobile: false, version: '10.15.7' }],
  // iPads report themselves as Macs.
  [{ touchPoints: 5 }, { isMacOS: false, isWebMobile: true }],
  [{ userAgent: AGENTS.iPhone }, { isWebMobile: true, version: '17.5' }],
  [{ userAgent: AGENTS.Android }, { isWebMobile: true, version: '14' }],
  [{ userAgent: AGENTS.Windows }, { isWebWindows: true, isWebMobile: false }],
  [{ protocol: 'chrome-extension:' }, { isChromeExtension: true }],
  [
    { hasDocument: false, userAgent: '' },
    { os: 'web', isServer: true },
  ],
  [{ previewedDevice: 'tablet' as const }, { os: 'ios', isMacOS: false }],
])('%j is %j', (surroundings, expected) => {
  expect(detectPlatform({ ...inBrowser, ...surroundings })).toMatchObject(expected)
})

test('a device preview lasts for the tab session, until it is ended', () => {
  const items = new Map<string, string>()
  const session = {
    getItem: (key: string) => items.get(key) ?? null,
    setItem: (key: string, value: string) => items.set(key, value),
    removeItem: (key: string) => items.delete(key),
  }
  const visit = (search: string) => getPreviewedDevice(search, session)

  expect(visit('')).toBeNull()
  expect(visit('?device=android')).toBe('android')
  expect(visit('')).toBe('android')
  expect(visit('?device=toaster')).toBeNull()
  expect(visit('?device=web')).toBeNull()
  expect(visit('')).toBeNull()
})
