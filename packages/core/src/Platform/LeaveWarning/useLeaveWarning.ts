import { useEffect } from 'react'
import { LeaveWarning } from './index'

/** Lets the browser ask before it leaves the page while something is unsaved. */
export function useLeaveWarning(isUnsaved: boolean) {
  useEffect(() => (isUnsaved ? LeaveWarning.listen() : undefined), [isUnsaved])
}
