export type MonitoringSettings = {
  applicationId: string
  clientToken: string
  /** The region of the account, such as "US1". */
  site: string
  env: string
  /** Percentages. */
  sessionSampleRate: number
  resourceTraceSampleRate: number
}

export type Monitoring = {
  start: (settings: MonitoringSettings) => Promise<void>
  /** Does nothing while the monitoring has not been started. */
  noteScreen: (name: string) => void
}
