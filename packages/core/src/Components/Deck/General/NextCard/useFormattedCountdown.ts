import { Seconds } from '@core/Config/Seconds'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { DateService } from '@core/Services/Dates/DateService'
import { useEffect, useState } from 'react'
import { formatTimeUntilCard } from './formatTimeUntilCard'

const TICK_SECONDS = 10

/**
 * The time left until a unix time in seconds. `onFinish` is called when it is reached, and again with every tick until
 * the caller gives a new time.
 */
export function useFormattedCountdown(nextCardAppearsAt: number, onFinish: () => void): string {
  const finish = useLatestCallback(onFinish)
  const [now, setNow] = useState(() => DateService.getDateUnix())

  useEffect(() => {
    setNow(DateService.getDateUnix())
    const timer = setInterval(() => {
      const time = DateService.getDateUnix()
      setNow(time)
      if (time >= nextCardAppearsAt) finish()
    }, Seconds.calculate(TICK_SECONDS))
    return () => clearInterval(timer)
  }, [nextCardAppearsAt, finish])

  return formatTimeUntilCard(nextCardAppearsAt, now)
}
