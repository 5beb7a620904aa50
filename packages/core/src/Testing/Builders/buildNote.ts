import { LearningState } from '@core/Models/LearningState'
import type { Note } from '@core/Models/Note'

export const buildNote = (overrides: Partial<Note> = {}): Note => ({
  id: 'note-1',
  front: { preview: 'Largest bone' },
  back: { preview: 'Femur' },
  hasImage: false,
  hasAudio: false,
  fields: { front: '<p>Largest bone</p>', back: '<p>Femur</p>' },
  fieldAttachmentsMap: {},
  fieldAttachmentUrls: {},
  nextReviewAt: null,
  label: { type: null },
  numberOfCards: 1,
  learningState: LearningState.new,
  isFrozen: false,
  rootDeckId: 1,
  source: 'added',
  ...overrides,
})
