import type { LeaveWarning as Contract } from './types'

export const LeaveWarning = {
  listen: () => {
    // A new function for each caller, so that stopping one does not stop the others.
    const hold = (event: BeforeUnloadEvent) => {
      event.preventDefault()
      // Chrome asks only for this before version 119, and Windows 7 and 8 get no newer one than 109.
      event.returnValue = true
    }
    window.addEventListener('beforeunload', hold)
    return () => window.removeEventListener('beforeunload', hold)
  },
} satisfies Contract
