import { applyFilters } from './Template.ts'

test.each([
  ['は 日本[にほん]<b>語[ご]</b>', 'は<ruby>日本<rt>にほん</rt></ruby><b><ruby>語<rt>ご</rt></ruby></b>'],
  ['Hund[sound:hund.mp3]', 'Hund[sound:hund.mp3]'],
])('of %s, the readings stand above their words', (html, shown) => {
  expect(applyFilters(html, ['furigana'])).toBe(shown)
})

test.each(['日', 'a['])('a long text of %j is read in one pass', piece => {
  const start = process.cpuUsage()
  applyFilters(piece.repeat(200_000), ['furigana'])
  // Reading it again from each place would take minutes.
  expect(process.cpuUsage(start).user).toBeLessThan(4_000_000)
})
