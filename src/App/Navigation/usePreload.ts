import { LogWarn } from '@core/Services/CrashReporting/Log'
import { useEffect } from 'react'

/** Long enough for the screen to stand and show its data first. */
const DELAY = 1500

/** Loads the code of screens that are likely to be opened next, so that they open fast and also offline. */
export function usePreload(load: () => Promise<unknown>) {
  useEffect(() => {
    const timer = setTimeout(() => load().catch(LogWarn), DELAY)
    return () => clearTimeout(timer)
  }, [load])
}
