import { isServer } from '@core/Platform/Flags'
import { LogError } from '@core/Services/CrashReporting/Log'
import { type ComponentType, type ReactNode, useEffect, useState } from 'react'
import { initAppVersion } from './AppVersion'
import { SyncStorage } from './SyncStorage'

/** The first screen of newcomers has waited for it before the app asks. */
let isLoaded = isServer

/** Holds a component back until SyncStorage can be read, so that everything below reads it while rendering. */
export function syncStorageWrap<Props extends object>(
  Component: ComponentType<Props>,
  fallback: ReactNode = null,
): ComponentType<Props> {
  return function SyncStorageWrap(props: Props) {
    const [isReady, setIsReady] = useState(isLoaded)

    useEffect(() => {
      if (isReady) return
      SyncStorage.init()
        .then(initAppVersion)
        .catch(LogError)
        .finally(() => {
          isLoaded = true
          setIsReady(true)
        })
    }, [isReady])

    return isReady ? <Component {...props} /> : fallback
  }
}
