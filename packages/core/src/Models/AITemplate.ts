import type { ValueOf } from './enumOf'

export const AIPromptCardFormat = {
  Definition: 'definition',
  Question: 'question',
  Translation: 'translation',
} as const
export type AIPromptCardFormat = ValueOf<typeof AIPromptCardFormat>

export const AIDocumentCardFormat = { definition: 'definition', fill: 'fill', question: 'question' } as const
export type AIDocumentCardFormat = ValueOf<typeof AIDocumentCardFormat>
