import type { DeckTemplate } from '@core/Models/DeckTemplate'

/** A question that must be filled and an answer that may stay empty. */
export const buildDeckTemplate = (overrides: Partial<DeckTemplate> = {}): DeckTemplate => ({
  id: 'basic',
  title: 'Basic',
  fields: [
    { id: 'front', title: 'Front', isRequired: true },
    { id: 'back', title: 'Back', isRequired: false },
  ],
  isDefault: true,
  ...overrides,
})
