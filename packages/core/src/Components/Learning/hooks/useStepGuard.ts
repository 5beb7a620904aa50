import { useMemo } from 'react'

/**
 * Allows only one step at a time. A press during a step was meant for the card that is leaving, whichever button or key
 * it came from.
 */
export type StepGuard = {
  /** Returns false while another step is running. */
  begin: () => boolean
  end: () => void
}

export function useStepGuard(): StepGuard {
  return useMemo(() => {
    let isRunning = false
    return {
      begin: () => {
        if (isRunning) return false
        isRunning = true
        return true
      },
      end: () => {
        isRunning = false
      },
    }
  }, [])
}
