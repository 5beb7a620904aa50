export type MonitoringSettings = {
  applicationId: string
  clientToken: string
  /** The region of the account, such as "US1". */
  site: string
  env: string
  /** In percent. */
  sessionSampleRate: number
  resourceTraceSampleRate: number
}

export type Monitoring = {
  start: (settings: MonitoringSettings) => Promise<void>
  /** Does nothing until the monitoring has started. */
  noteScreen: (name: string) => void
}
