import type { DeckTemplate } from '@core/Models/DeckTemplate'

/** A required question and an optional answer. */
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
