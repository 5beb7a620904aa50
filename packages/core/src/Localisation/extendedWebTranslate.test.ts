import { extendedWebTranslate } from './extendedWebTranslate'

const pair = { one: 'Card moved', other: 'Cards moved' }
const translate = (entry: unknown, options?: Record<string, unknown>) =>
  extendedWebTranslate({ t: () => entry }, 'Key', options)

test.each([
  ['Text', undefined, 'Text'],
  [pair, { numberOfCards: 1, deckName: 'Biology' }, 'Card moved'],
  [pair, { numberOfCards: 0 }, 'Cards moved'],
])('%j with %j reads "%s"', (entry, options, text) => {
  expect(translate(entry, options)).toBe(text)
})

test.each([
  [{ one: 1, other: 'Cards' }, { count: 1 }, 'Invalid translation result'],
  [pair, undefined, 'No options provided'],
  [pair, { count: '1' }, 'No numeric value found in options'],
  [pair, { count: 1, total: 2 }, 'Multiple numeric values found in options'],
])('%j with %j fails', (entry, options, message) => {
  expect(() => translate(entry, options)).toThrow(message)
})
