import { parse } from 'node-html-parser'
import { wrapImagesWithStyle } from './images'

test.each([
  ['in a paragraph', '<img src="x.png">'],
  ['with an angle bracket in its description', '<img alt="a > b" src="x.png">'],
])('a picture %s ends neither the paragraph nor the cloze around it', (_, image) => {
  const page = parse(wrapImagesWithStyle(`<p>The <cloze>sun ${image} rises</cloze> here.</p>`))
  expect(page.querySelector('p > cloze')?.text).toBe('sun  rises')
  expect(page.querySelector('p > cloze img')?.getAttribute('src')).toBe('x.png')
})
