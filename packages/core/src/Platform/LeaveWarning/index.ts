import type { LeaveWarning as Contract } from './types'

/** Phones have no other page to go to. */
export const LeaveWarning = { listen: () => () => undefined } satisfies Contract
