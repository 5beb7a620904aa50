import { useMemo } from 'react'

/**
 * Lets one step of the session run at a time. What is pressed meanwhile was meant for a card that is on its way
 * out, whichever button or key it came from.
 */
export type StepGuard = {
  /** False while another step is running. */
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
