export type DeviceInfo = {
  /** For example "Pixel 9". "Browser" in browsers. */
  modelName: string
  isEmulator: boolean
  systemName: string
  systemVersion: string
  /** Empty on phones. */
  userAgent: string
  /** A permanent id of this device or browser. */
  getDeviceID(): Promise<string>
  /** In bytes. Unknown in browsers. */
  getCapacity(): { freeDiskSpace?: number; totalMemory?: number | null }
}
