/** @jest-environment jsdom */
import { cleanPastedHTML } from './cleanPastedHTML'

test('text that was copied from a page ends without an empty line', () => {
  const html =
    '<b id="doc"><p dir="ltr"><span>One</span></p><p>Two<br>three</p></b><br class="Apple-interchange-newline">'
  expect(cleanPastedHTML(html)).toBe('<p>One</p><p>Two<br>three</p>')
})

test.each([
  ['<span class="katex"><span class="katex-mathml">', '</span><span class="katex-html">E=mc2</span></span>'],
  ['<span class="mwe-math-element"><span>', '</span><img src="https://pictures.example/a.svg"></span>'],
  ['', ''],
])('a formula of a page comes as one: %s', (start, end) => {
  const annotation = '<annotation encoding="application/x-tex">E =\n mc^{2}</annotation>'
  const math = `<math><semantics><mrow><mi>E</mi><mo>=</mo></mrow>${annotation}</semantics></math>`
  expect(cleanPastedHTML(`Energy <b>${start}${math}${end}</b> holds`)).toBe(
    '<p>Energy $$E = mc^{2}$$ holds</p>',
  )
})

test('a power and the numbers of a formula stay what they are', () => {
  const html =
    '<p>10<sup><b>23</b></sup> H<sub>2</sub>O x<span style="font-size:0.6em;vertical-align:super;">2</span></p>'
  expect(cleanPastedHTML(html)).toBe('<p>10<sup>23</sup> H<sub>2</sub>O x<sup>2</sup></p>')
})
