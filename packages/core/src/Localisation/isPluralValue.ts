import type { PluralPair } from './types'

export const isPluralValue = (value: unknown): value is PluralPair =>
  typeof value === 'object' &&
  value !== null &&
  'one' in value &&
  typeof value.one === 'string' &&
  'other' in value &&
  typeof value.other === 'string'
