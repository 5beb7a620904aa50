import type { ValueOf } from './enumOf'

/** "study_again" and "got_it" are for speed learning, all others except "new" for spaced repetition. */
export const LearningState = {
  notQuite: 'study_again',
  gotIt: 'got_it',
  new: 'new',
  again: 'again',
  easy: 'easy',
  hard: 'hard',
  good: 'good',
  learning: 'learning',
  graduated: 'graduated',
} as const
export type LearningState = ValueOf<typeof LearningState>
