export type DeviceInfo = {
  /** Such as "Pixel 9"; "Browser" in a browser. */
  modelName: string
  isEmulator: boolean
  systemName: string
  systemVersion: string
  /** Empty on phones. */
  userAgent: string
  /** An id that stays the same for this device, or for this browser. */
  getDeviceID(): Promise<string>
  /** In bytes. Browsers keep it to themselves. */
  getCapacity(): { freeDiskSpace?: number; totalMemory?: number | null }
}
