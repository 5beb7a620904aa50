import type { LeaveWarning as Contract } from './types'

/** An app is never left for another page. */
export const LeaveWarning = { listen: () => () => undefined } satisfies Contract
