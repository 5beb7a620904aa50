import type { Card, CardSide } from '@core/Models/Card'
import { LearningState } from '@core/Models/LearningState'

export const buildCardSide = (text: string): CardSide => ({
  tts: text,
  rawHtml: `<p>${text}</p>`,
  preview: text,
})

export const buildCard = (overrides: Partial<Card> = {}): Card => ({
  id: 1,
  front: buildCardSide('Largest bone'),
  back: buildCardSide('Femur'),
  hasAudio: false,
  hasImage: false,
  label: { type: null },
  nextReviewAt: null,
  fields: { front: '<p>Largest bone</p>', back: '<p>Femur</p>' },
  fieldAttachmentsMap: {},
  fieldAttachmentUrls: {},
  textToSpeechMap: { front: [], back: [] },
  templateId: 'basic',
  isReversed: false,
  learningState: LearningState.new,
  libraryNoteId: 'note-1',
  rootDeckId: 1,
  noteCardsCount: 1,
  deckId: 1,
  source: 'added',
  ...overrides,
})
