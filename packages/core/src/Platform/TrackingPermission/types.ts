/** Asks for permission to track the user across other companies' apps. Only iOS requires it. */
export type RequestTrackingPermission = () => Promise<void>

/** By which advertisers know the device. */
export type AdvertisingId = {
  name: 'idfa' | 'aaid'
  /** Missing when the user wants no tracking. */
  id?: string
}

/** Asks the user nothing: without a permission there is none. */
export type ReadAdvertisingId = () => Promise<AdvertisingId | undefined>
