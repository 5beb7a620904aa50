import { adjustAPIUrl } from './serverTools'

test.each([
  ['192.168.0.4:4000', 'https://192.168.0.4:4000/api'],
  [' http://local host:4000/api/ ', 'http://localhost:4000/api'],
  ['https://tavo.example', 'https://tavo.example/api'],
  ['', undefined],
  ['https://', undefined],
  ['tavo.example:port', undefined],
])('"%s" becomes %s', (typed, url) => {
  expect(adjustAPIUrl(typed)).toBe(url)
})
