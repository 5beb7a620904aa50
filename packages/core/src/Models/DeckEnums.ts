import type { AlgorithmPreset as Preset } from '@rules/studySettings'
import type { ValueOf } from './enumOf'

/** "speed_learning" is for the speed-learning algorithm, all others for spaced repetition. */
export const AlgorithmPreset = {
  languages: 'languages',
  medical: 'medical',
  general: 'general',
  speedLearning: 'speed_learning',
  custom: 'custom',
} as const satisfies Record<string, Preset>
export type AlgorithmPreset = Preset

export const AlgorithmType = {
  spacedRepetition: 'spacedRepetition',
  speedLearning: 'speedLearning',
} as const
export type AlgorithmType = ValueOf<typeof AlgorithmType>

export const DeckState = {
  active: 'active',
  archived: 'archived',
  cloning: 'cloning',
  disabled: 'disabled',
  duplicating: 'duplicating',
  notesMoving: 'notes_moving',
  mediaProcessing: 'media_processing',
  notesImporting: 'notes_importing',
  processing: 'processing',
  processingFailed: 'processing_failed',
  suspended: 'suspended',
  syncing: 'syncing',
  bulkReversing: 'bulk_reversing',
  aiStreaming: 'ai_notes_generation',
  draft: 'draft',
} as const
export type DeckState = ValueOf<typeof DeckState>

export const DeckSource = {
  manually: 'manually',
  importedAnki: 'imported_anki',
  preMade: 'pre-made',
  createdAiPdf: 'created_ai_pdf',
  createdAiPrompt: 'created_ai_prompt',
  importedOFC: 'imported_ofc',
  importedCSV: 'imported_csv',
  clonedFromPublishedDeck: 'cloned_from_published_deck',
  remoteGPT: 'remote_gpt',
} as const
export type DeckSource = ValueOf<typeof DeckSource>

export const DeckCollaborationRole = { owner: 'owner', viewer: 'viewer', editor: 'editor' } as const
export type DeckCollaborationRole = ValueOf<typeof DeckCollaborationRole>

/** Whether the user still has access to a shared deck. */
export const DeckCollaborationState = { active: 'active', deleted: 'deleted', disabled: 'disabled' } as const
export type DeckCollaborationState = ValueOf<typeof DeckCollaborationState>

export const DeckRevisionStatus = {
  pending: 'pending',
  approved: 'approved',
  rejected: 'rejected',
  unpublished: 'unpublished',
} as const
export type DeckRevisionStatus = ValueOf<typeof DeckRevisionStatus>

/** The state of the latest version that the author has submitted. */
export const PublicDeckStatus = DeckRevisionStatus
export type PublicDeckStatus = DeckRevisionStatus
