/** @jest-environment jsdom */
import { createScriptPolicy } from '../Page/createScriptPolicy'
import { CHECK_TIME } from '../Page/timeLimit'
import { limitScripts } from './limitScripts'

const TURNS = 1000

/** Runs the page's script or handler, which fails once it has checked the time more than `TURNS` times. */
async function run(html: string) {
  const page = new DOMParser().parseFromString(await limitScripts(html), 'text/html')
  const script =
    page.querySelector('script')?.text ?? page.querySelector('[onclick]')?.getAttribute('onclick')
  let turns = 0
  const checkTime = () => {
    turns += 1
    if (turns > TURNS) throw new Error('too long')
  }
  Object.assign(window, { [CHECK_TIME]: checkTime })
  return new Function(`let result\n${script}\nreturn result`)()
}

test.each([
  '<script>for (;;);</script>',
  '<script>for (;;) for (const a of [1]) a</script>',
  '<script>try { while (true) try { a() } catch {} } finally { do {} while (true) }</script>',
  '<script>const go = { now: () => [1].forEach(() => go.now()) }; for (;;) try { go.now() } catch {}</script>',
  '<script type="text/javascript">\n<!--\nfor (const a = [1]; a.length; ) a.push(1)\n//-->\n</script>',
  `<script>${'a();'.repeat(TURNS)}function a() {}</script>`,
  '<p onclick="while (1 &amp;&amp; &quot;a&quot;) {}">a</p>',
  "<p class=a onclick='for (;;) {}'>a</p>",
  '<p onclick=for(;;);>a</p>',
  '<a href="javascript:for (;;);">a</a>',
])('%s ends', html => expect(run(html)).rejects.toThrow('too long'))

test.each([
  ['a loop without braces', '<script>let a = 0; for (const b of [1, 2]) a += b\nresult = a</script>', 3],
  [
    'a function in the strict mode',
    '<script>result = (function () { "use strict"; return this })()</script>',
    undefined,
  ],
  [
    'short functions',
    '<script>result = [1, 2].map(a => ({ a })).map(({ a, b = () => a }) => b())</script>',
    [1, 2],
  ],
  ['a handler', `<p onclick='result = "a" + [1, 2].map(b => b + "\\u0026")'>a</p>`, 'a1&,2&'],
  ['a link', `<a href="javascript:void(0)" onclick="result = 1">a</a>`, 1],
])('%s works as before', async (_, html, result) => expect(await run(html)).toEqual(result))

test.each([
  '<script type="application/json">["a"]</script>',
  '&lt;p onclick="for (;;);"&gt; <code>for (;;);</code>',
  '<script>for (;;);',
  `<script>{ const ${CHECK_TIME} = () => {}; for (;;); }</script>`,
  `<script>with ({ ['${CHECK_TIME}']() {} }) for (;;);</script>`,
])('%s stays as it is and does not run', async html => {
  // The test page cannot create hashes. None are needed here.
  Object.defineProperty(crypto, 'subtle', { value: {}, configurable: true })
  expect(await limitScripts(html)).toBe(createScriptPolicy() + html)
})
