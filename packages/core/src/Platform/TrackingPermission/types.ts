/** Asks for permission to track the user across other companies' apps. Only iOS requires it. */
export type RequestTrackingPermission = () => Promise<void>

/** The id by which advertisers know the device. */
export type AdvertisingId = {
  name: 'idfa' | 'aaid'
  /** Undefined if the user refuses tracking. */
  id?: string
}

/** Does not ask the user: without a permission there is no id. */
export type ReadAdvertisingId = () => Promise<AdvertisingId | undefined>
