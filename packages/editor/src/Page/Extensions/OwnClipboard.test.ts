/** @jest-environment jsdom */
import { Editor } from '@tiptap/core'
import { createExtensions } from '../createExtensions'
import { TEST_PAGE_OPTIONS } from '../testPageOptions'
import { paste } from './Testing/paste'

test('copied text has one line for each paragraph, point and cell', () => {
  const list = '<ul><li><p>Red</p></li><li><p>Blue</p><ul><li><p>Navy</p></li></ul></li></ul>'
  const table = '<table><tbody><tr><td>go</td><td>went</td></tr></tbody></table>'
  const editor = new Editor({
    extensions: createExtensions(TEST_PAGE_OPTIONS),
    content: `<p>Colours<br>of</p>${list}${table}`,
  })
  editor.commands.selectAll()
  const { text } = editor.view.serializeForClipboard(editor.state.selection.content())
  expect(text.split('\n')).toEqual(['Colours', 'of', 'Red', 'Blue', 'Navy', 'go', 'went'])
  editor.destroy()
})

test.each([
  ['the line ends of all programs', 'one\vtwo\u2028three\r\nfour', ['one', 'two', 'three', 'four']],
  [
    'a formula over several lines',
    'Energy:\n  $$\n  E =\n    mc^2\n  $$\nPrice: $$5\nor $$6',
    ['Energy:', '$$ E = mc^2 $$', 'Price: $$5', 'or $$6'],
  ],
  ['the blanks that part a formula from its sentence', ' $$x$$ ', [' $$x$$ ']],
])('pasted text keeps %s', (_, text, lines) => {
  const editor = new Editor({ extensions: createExtensions(TEST_PAGE_OPTIONS) })
  paste(editor, { 'text/plain': text })
  expect(editor.getHTML()).toBe(lines.map(line => `<p>${line}</p>`).join(''))
  editor.destroy()
})
