export type AnalyticsParameters = Record<string, unknown>

export type SignUpData = { option: string; mode?: 'onetap' }

export type AnalyticsModuleName = 'Amplitude' | 'Firebase' | 'Facebook' | 'Airbridge'

/** An outside service that events go to. Each adapts the values to what its service accepts. */
export type AnalyticsModule = {
  name: AnalyticsModuleName
  init: () => Promise<void>
  logEvent: (name: string, parameters?: AnalyticsParameters) => void
  setUserId: (id: string) => void
  setUserProperties: (properties: AnalyticsParameters) => void
  reset: () => void
  logSignUp: (data: SignUpData) => void
  initiateOnDeviceConversionMeasurementWithEmailAddress?: (email: string) => void
}

/** Those services whose keys the build has. No code of the others is loaded. */
export type CreateAnalyticsServices = () => AnalyticsModule[]
