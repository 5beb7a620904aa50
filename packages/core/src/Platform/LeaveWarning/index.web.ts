import type { LeaveWarning as Contract } from './types'

export const LeaveWarning = {
  listen: () => {
    // Of its own for each: one who stops must not silence the others.
    const hold = (event: BeforeUnloadEvent) => event.preventDefault()
    window.addEventListener('beforeunload', hold)
    return () => window.removeEventListener('beforeunload', hold)
  },
} satisfies Contract
