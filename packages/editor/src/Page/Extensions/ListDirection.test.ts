/** @jest-environment jsdom */
import { Editor } from '@tiptap/core'
import { createExtensions } from '../createExtensions'
import { TEST_PAGE_OPTIONS } from '../testPageOptions'

test('a list has its own direction or that of its text, and lists in it follow it', () => {
  const inner = '<ul><li><p>DNA</p></li></ul>'
  const editor = new Editor({
    extensions: createExtensions(TEST_PAGE_OPTIONS),
    content: `<ul><li><p>תא</p>${inner}</li></ul><p></p><ol dir="rtl"><li><p>DNA</p></li></ol>`,
  })
  const lists = [...editor.view.dom.querySelectorAll('ul, ol')]
  expect(lists.map(list => list.getAttribute('dir'))).toEqual(['auto', null, 'rtl'])
  editor.destroy()
})
