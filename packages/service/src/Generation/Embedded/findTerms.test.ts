import { Dictionary } from './Dictionary.ts'
import { findTerms } from './findTerms.ts'

test('a topic has the same terms however it is written: phones begin it with a capital', () => {
  const dictionary = new Dictionary()
  const listNames = (topic: string) => findTerms(dictionary, topic).map(({ meaning }) => meaning.names[0])
  expect(listNames('photosynthesis')).toContain('chloroplast')
  expect(listNames('Photosynthesis')).toEqual(listNames('photosynthesis'))
  expect(listNames('french revolution')).toEqual(listNames('French Revolution'))
})

test.each([
  ['Photosynthesis and respiration', 'photosynthesis', 'breathing'],
  ['Volcanoes', 'volcano', 'volcanic crater'],
  ['Calculus', 'calculus', 'differential calculus'],
])('"%s" is understood as students mean it', (topic, ...names) => {
  const found = findTerms(new Dictionary(), topic).flatMap(({ meaning }) => meaning.names)
  expect(found).toEqual(expect.arrayContaining(names))
  expect(found).not.toContain('kidney stone')
})
