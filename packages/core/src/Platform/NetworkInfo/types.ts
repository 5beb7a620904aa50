export type ConnectionType = 'unknown' | 'none' | 'wifi' | 'cellular' | 'other'

export type NetworkReport = {
  type: ConnectionType
  /** Null while the system has not found out. */
  isInternetReachable: boolean | null
}

/** Calls back with the present state and with every change, until the returned function is called. */
export type SubscribeToNetwork = (onReport: (report: NetworkReport) => void) => () => void
