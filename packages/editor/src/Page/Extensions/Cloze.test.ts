/** @jest-environment jsdom */
import { Editor } from '@tiptap/core'
import { createExtensions } from '../createExtensions'
import { TEST_PAGE_OPTIONS } from '../testPageOptions'
import { typeText } from './Testing/typeText'

const HIDDEN = '<cloze data-number="1">b</cloze>'

test.each([
  ['a {{b}} c', `a ${HIDDEN} c`],
  ['$$x^{{a}}$$ {{b}}', `$$x^{{a}}$$ ${HIDDEN}`],
  ['$$x = {{c1::b}}$$', `$$x = ${HIDDEN}$$`],
])('braces hide text, and in a formula only those with a number: %s', (typed, html) => {
  const editor = new Editor({ extensions: createExtensions(TEST_PAGE_OPTIONS) })
  typeText(editor, typed)
  expect(editor.getHTML()).toBe(`<p>${html}</p>`)
  editor.destroy()
})
