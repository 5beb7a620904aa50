import { LogWarn } from '@core/Services/CrashReporting/Log'
import { useEffect } from 'react'

/** Long enough for the screen to stand and show its data first. */
const DELAY = 1500

/** Brings the code of what is likely to be opened next, so that it opens at once, and without a connection too. */
export function usePreload(load: () => Promise<unknown>) {
  useEffect(() => {
    const timer = setTimeout(() => load().catch(LogWarn), DELAY)
    return () => clearTimeout(timer)
  }, [load])
}
