import type { ContinueMotions } from './types'

/** Phones have no such pairs of views. */
export const continueMotions: ContinueMotions = () => {}
