/** @jest-environment jsdom */
import { cleanPastedHTML } from './cleanPastedHTML'

test('text that was copied from a page ends without an empty line', () => {
  const html =
    '<b id="doc"><p dir="ltr"><span>One</span></p><p>Two<br>three</p></b><br class="Apple-interchange-newline">'
  expect(cleanPastedHTML(html)).toBe('<p>One</p><p>Two<br>three</p>')
})
