import { Config } from '@core/Config/Config'
import { SyncStorage } from '@core/Storage/SyncStorage'
import { SyncStorageKey } from '@core/Storage/SyncStorageKey'

const DATADOG_RUM_DEFAULT_RESOURCE_TRACE_SAMPLE_RATE = 20

/** In percent. */
const SESSION_SAMPLE_RATES: Record<string, number> = { production: 10, staging: 100, local: 100 }

export const getDatadogEnv = () => 'production'

const shouldInitializeDatadog = (env: string) => env !== 'local'

/** Settings of the build are texts. */
export function getSampleRate(override: string | number | undefined, fallback: number): number {
  const rate = Number(override || undefined)
  return Number.isFinite(rate) ? rate : fallback
}

/** Testers can have all their sessions recorded, from the next start on. */
export const getDatadogSessionSampleRate = (env: string): number =>
  SyncStorage.getBool(SyncStorageKey.DebugDatadogForceSessionSampling)
    ? 100
    : (SESSION_SAMPLE_RATES[env] ?? 0)

const { applicationId, clientToken, site, resourceTraceSampleRate } = Config.datadog

export const isDatadogRumEnabled =
  applicationId !== '' && clientToken !== '' && shouldInitializeDatadog(getDatadogEnv())

export const createDatadogConfiguration = () => ({
  applicationId,
  clientToken,
  site,
  env: getDatadogEnv(),
  sessionSampleRate: getDatadogSessionSampleRate(getDatadogEnv()),
  resourceTraceSampleRate: getSampleRate(
    resourceTraceSampleRate,
    DATADOG_RUM_DEFAULT_RESOURCE_TRACE_SAMPLE_RATE,
  ),
})
