import type { LeaveWarning as Contract } from './types'

export const LeaveWarning = {
  listen: () => {
    // A new function for each caller, so that stopping one does not stop the others.
    const hold = (event: BeforeUnloadEvent) => event.preventDefault()
    window.addEventListener('beforeunload', hold)
    return () => window.removeEventListener('beforeunload', hold)
  },
} satisfies Contract
