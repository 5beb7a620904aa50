import { Seconds } from '@core/Config/Seconds'
import { useLatestCallback } from '@core/DesignSystem/Hooks/useLatestCallback'
import { DateService } from '@core/Services/Dates/DateService'
import { useEffect, useState } from 'react'
import { formatTimeUntilCard } from './formatTimeUntilCard'

const TICK_SECONDS = 10

/**
 * How long until a time, given in unix seconds. `onFinish` is called when it has come, and again at every tick
 * until there is a new one.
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
