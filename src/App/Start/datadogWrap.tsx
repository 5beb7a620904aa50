import { monitoring } from '@core/Platform/Monitoring'
import { LogError } from '@core/Services/CrashReporting/Log'
import { createDatadogConfiguration, isDatadogRumEnabled } from '@core/Services/Monitoring/monitoringSettings'
import { type ComponentType, useState } from 'react'

function startMonitoring() {
  if (isDatadogRumEnabled) monitoring.start(createDatadogConfiguration()).catch(LogError)
}

/** Starts the monitoring with the first render. Needs the loaded SyncStorage. */
export function datadogWrap(Component: ComponentType): ComponentType {
  return function DatadogWrap() {
    useState(startMonitoring)
    return <Component />
  }
}
