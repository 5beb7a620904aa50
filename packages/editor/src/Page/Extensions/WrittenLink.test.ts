/** @jest-environment jsdom */
import { Editor } from '@tiptap/core'
import { createExtensions } from '../createExtensions'
import { TEST_PAGE_OPTIONS } from '../testPageOptions'
import { paste } from './Testing/paste'
import { typeText } from './Testing/typeText'

const TEXT =
  'Run main.py with df.info or ASP.NET and see dict.leo.org or cdc.gov or https://a.example or ask me@b.org '

test.each<[string, (editor: Editor) => void]>([
  ['typed', ({ view }) => typeText(view, TEXT)],
  ['pasted', editor => paste(editor, { 'text/plain': TEXT })],
])('addresses become links when they are %s, but not the names of files and code', (_, write) => {
  const editor = new Editor({ extensions: createExtensions(TEST_PAGE_OPTIONS) })
  write(editor)
  const links = Array.from(editor.view.dom.querySelectorAll('a'), ({ textContent }) => textContent)
  expect(links).toEqual(['dict.leo.org', 'cdc.gov', 'https://a.example', 'me@b.org'])
  editor.destroy()
})

test.each([
  ['an address makes a link of them', 'https://a.example', 'main.py'],
  ['a name replaces them', 'test.py', 'test.py'],
])('pasted on selected words, %s', (_, pasted, text) => {
  const editor = new Editor({ extensions: createExtensions(TEST_PAGE_OPTIONS), content: '<p>main.py</p>' })
  editor.commands.selectAll()
  paste(editor, { 'text/plain': pasted })
  expect(editor.getText()).toBe(text)
  expect(editor.getHTML().includes('href')).toBe(pasted.startsWith('https'))
  editor.destroy()
})
