import { LogWarn } from '@core/Services/CrashReporting/Log'
import { useEffect } from 'react'

/** Milliseconds, so that the screen first opens and shows its data. */
const DELAY = 1500

/** Loads the code of the screens that probably come next, so that they open fast, even offline. */
export function usePreload(load: () => Promise<unknown>) {
  useEffect(() => {
    const timer = setTimeout(() => load().catch(LogWarn), DELAY)
    return () => clearTimeout(timer)
  }, [load])
}
