import { createLinkToken } from './createLinkToken.ts'

test('chats open a secret link as a whole, also when the text goes on after it', () => {
  const links = Array.from({ length: 500 }, () => `https://tavo.example/shared_deck/${createLinkToken()}`)
  // Android's own pattern for links ends at the border of a word, and Markdown leaves out a last underscore.
  const findLink = (text: string) => text.match(/https:[\w/.-]+\b/)?.[0].replace(/_$/, '')
  expect(links.map(link => findLink(`${link} - until Friday`))).toEqual(links)
})
