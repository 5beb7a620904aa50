import type { LeaveWarning as Contract } from './types'

const hold = (event: BeforeUnloadEvent) => event.preventDefault()

export const LeaveWarning = {
  listen: () => {
    window.addEventListener('beforeunload', hold)
    return () => window.removeEventListener('beforeunload', hold)
  },
} satisfies Contract
