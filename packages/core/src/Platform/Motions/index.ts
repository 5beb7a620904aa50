import type { ContinueMotions } from './types'

/** Phones have nothing that takes the place of its like. */
export const continueMotions: ContinueMotions = () => {}
