import { duplicateDeckJob } from '../Decks/duplicateDeckJob.ts'
import type { JobKind } from './JobKind.ts'

/** Jobs are found by these names after a restart. */
const KINDS = {
  duplicate_deck: duplicateDeckJob,
}

export type JobName = keyof typeof KINDS
export const JOB_KINDS: Readonly<Record<string, JobKind>> = KINDS
