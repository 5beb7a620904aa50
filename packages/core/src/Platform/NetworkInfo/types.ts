export type ConnectionType = 'unknown' | 'none' | 'wifi' | 'cellular' | 'other'

export type NetworkReport = {
  type: ConnectionType
  /** Null until the system knows it. */
  isInternetReachable: boolean | null
}

/** Calls back with the current state and each change, until the returned function is called. */
export type SubscribeToNetwork = (onReport: (report: NetworkReport) => void) => () => void
