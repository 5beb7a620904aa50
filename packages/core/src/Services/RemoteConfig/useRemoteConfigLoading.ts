import { AppAnalytics } from '@core/Services/Analytics/AppAnalytics'
import { useEffect, useState } from 'react'
import { RemoteConfig } from './RemoteConfig'

/** True until the remote settings have loaded, for at most `timeout` milliseconds. */
export function useRemoteConfigLoading(timeout = 2000): boolean {
  const [isLoading, setIsLoading] = useState(true)
  useEffect(() => {
    const startedAt = Date.now()
    let isOver = false
    const finish = (event: 'remote_config_timeout' | 'remote_config_loaded') => {
      if (isOver) return
      isOver = true
      clearTimeout(timer)
      const load_time_ms = Date.now() - startedAt
      AppAnalytics.getInstance().logOnce(event, { load_time_ms, timeout_ms: timeout })
      setIsLoading(false)
    }
    const timer = setTimeout(() => finish('remote_config_timeout'), timeout)
    RemoteConfig.runAfterInit(() => finish('remote_config_loaded'))
    return () => {
      isOver = true
      clearTimeout(timer)
    }
  }, [timeout])
  return isLoading
}
