import { Seconds } from '@core/Config/Seconds'
import { DateService } from '@core/Services/Dates/DateService'
import { useEffect, useState } from 'react'

const TICK_SECONDS = 10

/** In unix seconds, for countdowns. */
export function useCurrentTime(): number {
  const [now, setNow] = useState(() => DateService.getDateUnix())
  useEffect(() => {
    const timer = setInterval(() => setNow(DateService.getDateUnix()), Seconds.calculate(TICK_SECONDS))
    return () => clearInterval(timer)
  }, [])
  return now
}
