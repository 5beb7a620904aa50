import { array, boolean, type Infer, number, optional, string, type } from 'superstruct'
import type { ValueOf } from './enumOf'

export const AITemplateSchema = type({
  id: number(),
  name: string(),
  prompt: string(),
  /** True for the ready-made ones. */
  default: boolean(),
  /** True if the service lacks the language model for it. */
  needsModel: optional(boolean()),
})
export type AITemplate = Infer<typeof AITemplateSchema>

export const AITemplatesSchema = array(AITemplateSchema)

export const AIPromptCardFormat = {
  Definition: 'definition',
  Question: 'question',
  Translation: 'translation',
} as const
export type AIPromptCardFormat = ValueOf<typeof AIPromptCardFormat>

export const AIDocumentCardFormat = { definition: 'definition', fill: 'fill', question: 'question' } as const
export type AIDocumentCardFormat = ValueOf<typeof AIDocumentCardFormat>
