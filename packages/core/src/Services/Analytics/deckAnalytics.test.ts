import { buildDeckAppliedRichTools, buildDeckLocation, sortAndDedupeRichTools } from './deckAnalytics'

test('tools are sent once each, in one order, without unknown ones', () => {
  expect(sortAndDedupeRichTools(['tts', 'bold', 'sparkles', 'bold'])).toEqual(['bold', 'tts'])
  expect(buildDeckAppliedRichTools([['link'], ['bold', 'link'], []], tools => tools)).toEqual([
    'bold',
    'link',
  ])
})

test('a deck is located by its folder, or at home when the folder is not known', () => {
  const folders = [{ id: 4, name: 'Biology' }]
  expect(buildDeckLocation({ folderId: 4 }, folders)).toBe('home/Biology')
  expect(buildDeckLocation({ folderId: 5 }, folders)).toBe('home')
  expect(buildDeckLocation({ folderId: null }, folders)).toBe('home')
})
