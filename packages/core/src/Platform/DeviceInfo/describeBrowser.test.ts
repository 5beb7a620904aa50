import { describeBrowser } from './describeBrowser'

const WEBKIT = 'AppleWebKit/537.36 (KHTML, like Gecko)'

test.each([
  [
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${WEBKIT} Chrome/143.0.0.0 Safari/537.36`,
    'Chrome (143.0.0.0)',
  ],
  [
    `Mozilla/5.0 (Windows NT 10.0; Win64; x64) ${WEBKIT} Chrome/143.0.0.0 Safari/537.36 Edg/143.0.1.2`,
    'Edge (143.0.1.2)',
  ],
  [`Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${WEBKIT} Version/26.1 Safari/605.1.15`, 'Safari (26.1)'],
  [
    `Mozilla/5.0 (iPhone; CPU iPhone OS 18_7 like Mac OS X) ${WEBKIT} FxiOS/143.0 Safari/605.1.15`,
    'Firefox (143.0)',
  ],
  ['Lynx/2.9', 'Lynx/2.9'],
])('%s', (userAgent, expected) => {
  expect(describeBrowser(userAgent)).toBe(expected)
})
